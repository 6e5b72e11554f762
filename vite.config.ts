import legacy from '@vitejs/plugin-legacy'
import vue from '@vitejs/plugin-vue'
import { fileURLToPath } from 'node:url'
import uno from 'unocss/vite'
import { defineConfig } from 'vitest/config'
import { localBackend } from './backend/server/mount.ts'
import { polyfillsOnlyWhereNeeded, routerWithoutScroll, screenList, shellScriptFirst } from './vite.page.ts'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export const alias = { '@': at('./src'), '#backend': at('./backend') }

const isStyle = (file: string) => file.endsWith('.css')

export default defineConfig({
  resolve: { alias },
  plugins: [
    vue(),
    uno(),
    // Cheap phones keep web views as old as Chrome 70.
    legacy({
      modernTargets: 'chrome>=70, ios>=13.4',
      renderLegacyChunks: false,
      modernPolyfills: [
        'es.global-this',
        'es.object.from-entries',
        'es.object.has-own',
        'es.array.at',
        'es.array.find-last',
        'es.array.find-last-index',
        'es.array.sort',
        'es.array.to-reversed',
        'es.array.to-sorted',
        'es.array.to-spliced',
        'es.string.replace-all',
        'es.string.match-all',
        'es.promise.all-settled',
        'es.promise.finally',
        'web.queue-microtask',
      ],
    }),
    polyfillsOnlyWhereNeeded,
    routerWithoutScroll,
    screenList,
    shellScriptFirst(),
    localBackend(alias),
  ],
  server: { host: '127.0.0.1', port: 5173 },
  preview: { host: '127.0.0.1', port: 4173 },
  build: {
    manifest: true,
    assetsInlineLimit: 2048,
    reportCompressedSize: false,
    // The start would have to name the scripts of every screen; they are fetched ahead anyway.
    modulePreload: { polyfill: false, resolveDependencies: (_, files) => files.filter(isStyle) },
  },
  cacheDir: '.cache/vite',
  test: {
    // Where the factories are: some lists end at midnight there, whatever the time of the machine.
    env: { TZ: 'Asia/Shanghai' },
    projects: [
      {
        extends: true,
        // The package's main file would bring a second copy of its own helpers into the tests.
        resolve: { alias: [{ find: /^vant$/, replacement: 'vant/es/index.mjs' }] },
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts', 'backend/**/*.test.ts'],
          environment: 'happy-dom',
          setupFiles: ['tests/unit.setup.ts'],
          server: { deps: { inline: ['vant', '@vant/use', '@vant/popperjs'] } },
          isolate: false,
          // Generous, for busy machines.
          testTimeout: 20_000,
          expect: { poll: { timeout: 10_000 } },
        },
      },
      {
        extends: true,
        test: {
          name: 'flows',
          include: ['tests/flows/**/*.flow.ts'],
          testTimeout: 120_000,
          expect: { poll: { timeout: 10_000 } },
          hookTimeout: 60_000,
          maxWorkers: 4,
          // On a busy machine a tap can miss what still moves; a fault fails again.
          retry: 1,
        },
      },
    ],
  },
})
