import { readFileSync } from 'node:fs'
import { pathToFileURL } from 'node:url'
import { gzipSync } from 'node:zlib'

/** What a phone may load before the login can be used, in KB after compression. */
export const LIMITS = { scripts: 100, styles: 20 }

/** The files of each kind that the first screen of a build loads, with their sizes in KB. */
export function firstScreen(dist = 'dist') {
  const manifest = JSON.parse(readFileSync(`${dist}/.vite/manifest.json`, 'utf8'))
  const files = new Set()
  function collect(name) {
    const { file, imports = [], css = [] } = manifest[name]
    if (files.has(file)) return
    for (const loaded of [file, ...css]) files.add(loaded)
    imports.forEach(collect)
  }
  // The login comes with the page itself.
  collect('index.html')
  const polyfills = Object.values(manifest).find(({ src }) => src?.includes('polyfills'))
  if (polyfills) files.add(polyfills.file)

  const sized = [...files].map(file => ({
    file,
    size: gzipSync(readFileSync(`${dist}/${file}`)).length / 1024,
  }))
  const isStyle = ({ file }) => file.endsWith('.css')
  return { scripts: sized.filter(file => !isStyle(file)), styles: sized.filter(isStyle) }
}

export const sumOf = files => files.reduce((sum, { size }) => sum + size, 0)

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  for (const [kind, files] of Object.entries(firstScreen())) {
    console.info(`first screen, ${kind}: ${sumOf(files).toFixed(1)} KB of ${LIMITS[kind]}`)
    for (const { file, size } of files) console.info(`  ${size.toFixed(1).padStart(6)}  ${file}`)
    if (sumOf(files) > LIMITS[kind]) process.exitCode = 1
  }
}
