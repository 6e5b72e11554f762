import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'

/** What a phone loads before the login can be used, in KB after compression. */
const LIMITS = { scripts: 130, styles: 40 }

const manifest = JSON.parse(readFileSync('dist/.vite/manifest.json', 'utf8'))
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

const compressed = [...files].map(file => ({
  file,
  size: gzipSync(readFileSync(`dist/${file}`)).length / 1024,
}))
for (const [kind, limit] of Object.entries(LIMITS)) {
  const ofKind = compressed.filter(({ file }) => file.endsWith('.css') === (kind === 'styles'))
  const size = ofKind.reduce((sum, file) => sum + file.size, 0)
  console.info(`first screen, ${kind}: ${size.toFixed(1)} KB of ${limit}`)
  if (process.argv.includes('--files')) {
    for (const { file, size } of ofKind) console.info(`  ${size.toFixed(1).padStart(6)}  ${file}`)
  }
  if (size > limit) process.exitCode = 1
}
