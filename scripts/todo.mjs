import { runnerImport } from 'vite'

const { module } = await runnerImport('./src/app/toCome.ts', { configFile: false })
const screens = Object.entries(module.TO_COME)
for (const [route, name] of screens) console.info(`${route.padEnd(32)}${name}`)
console.info(`${screens.length} screens to come`)
