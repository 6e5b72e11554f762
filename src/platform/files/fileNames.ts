/** A text as a file name: without line breaks and the characters that file systems or addresses refuse. */
export function excludeSpecial(text: string): string {
  return text.replace(/[\b\f\n\r\t@#$%^&(){}/\\:*"?<>|]/g, '')
}

/** The name under which a file is kept on the phone: 报价单(1) and 报价单1 are two. */
export function downloadName(name: string): string {
  return `ZD_${name.replace(/[\b\f\n\r\t#%/\\:*"?<>|]/g, '')}`
}
