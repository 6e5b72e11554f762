import { execFileSync } from 'node:child_process'
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { chromium } from 'playwright-core'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

/** The Chromium of the setting CHROMIUM, on the PATH, or downloaded earlier; nothing when there is none. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  const candidates = NAMES.flatMap(name => folders.map(folder => join(folder, name)))
  return [...candidates, chromium.executablePath()].find(isExecutable)
}

function attempt(command, ...args) {
  try {
    execFileSync(command, args, { stdio: 'inherit' })
  } catch {
    // The next way may work; the last word is whether a browser is there.
  }
}

/** Gets a Chromium where there is none. */
export function installChromium() {
  console.info('No Chromium found: installing one.')
  if (process.platform === 'linux' && process.getuid?.() === 0) {
    attempt('apt-get', 'update', '-qq')
    attempt('apt-get', 'install', '-y', '-qq', 'chromium', 'fonts-noto-cjk')
  }
  if (!findChromium()) attempt('npx', 'playwright-core', 'install', 'chromium')
  if (findChromium()) return
  console.error('No Chromium could be installed. Install one, or name its path in the setting CHROMIUM.')
  process.exitCode = 1
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href && !findChromium()) installChromium()
