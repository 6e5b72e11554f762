import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** The only form in which a password leaves the client; the servers expect exactly this text. */
export function passwordDigest(password: string) {
  return password && bytesToHex(sha256(utf8ToBytes(password))).toUpperCase()
}
