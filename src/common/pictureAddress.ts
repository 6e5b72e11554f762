const settings = import.meta.env

/** Hosts whose pictures come in sized variants. A host also stands for those below it; an empty one for none. */
const IMAGE_HOSTS: Record<'maker' | 'video' | 'product', string> = {
  /** The maker's domain. */
  maker: settings.VITE_MAKER_DOMAIN ?? '',
  /** On the maker's domain, without variants. */
  video: settings.VITE_VIDEO_HOST ?? '',
  /** This product's own, on the maker's domain: production and development, separated by a comma. */
  product: settings.VITE_IMAGE_HOSTS ?? '',
}

function isOn(address: string, hosts: string) {
  const name = /^(?:https?:)?\/\/([^/:?#]+)/i.exec(address)?.[1]?.toLowerCase()
  return hosts.split(',').some(host => host !== '' && (name === host || name?.endsWith(`.${host}`)))
}

/** The address of a picture in a size for lists and cards, such as "pic200wh". */
export function dealWithPic(address: string | undefined, style?: string, hosts = IMAGE_HOSTS) {
  if (!address || !style || /x-image-process|@!|\.gif|\?/.test(address)) return address
  if (isOn(address, hosts.product)) return `${address}?x-image-process=style/${style}`
  return isOn(address, hosts.maker) ? `${address}@!${style}` : address
}

/** The address of a picture that is saved to the phone or shared; other kinds name their style themselves. */
export function shareImageUrl(address: string, kind = 'download', hosts = IMAGE_HOSTS) {
  const hasVariants = isOn(address, hosts.maker) && !isOn(address, `${hosts.video},${hosts.product}`)
  if (!hasVariants || address.includes('@')) return address
  const styles = new Map([
    ['', 'downloadHDPic'],
    ['download', 'downloadHDPic'],
    ['share', 'sharePic'],
  ])
  return `${address}@!${styles.get(kind) ?? kind}`
}
