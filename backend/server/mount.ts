import type { IncomingMessage, ServerResponse } from 'node:http'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { build, type Plugin } from 'vite'
import type { handle as Handle } from '../index'

const ENTRY = fileURLToPath(new URL('../index.ts', import.meta.url))

type Backend = { handle: typeof Handle }

async function read(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

/** Answers what the back end knows and passes everything else on to the page's own files. */
function middleware(load: () => Promise<Backend>) {
  return async (request: IncomingMessage, response: ServerResponse, next: (error?: unknown) => void) => {
    try {
      const { handle } = await load()
      const url = new URL(request.url ?? '/', 'http://localhost')
      const reply = await handle({
        method: request.method ?? 'GET',
        path: url.pathname,
        query: url.searchParams,
        headers: Object.fromEntries(
          Object.entries(request.headers).map(([name, value]) => [name, String(value ?? '')]),
        ),
        body: () => read(request),
      })
      if (!reply) return next()
      response.writeHead(reply.status, reply.headers)
      response.end(reply.body)
    } catch (error) {
      next(error)
    }
  }
}

/** Starts it from one file, which takes a third of the time that its modules would take one by one. */
async function start(alias: Record<string, string>) {
  const outDir = await mkdtemp(join(tmpdir(), 'backend-'))
  try {
    await build({
      configFile: false,
      logLevel: 'error',
      resolve: { alias },
      ssr: { noExternal: true },
      build: {
        ssr: ENTRY,
        outDir,
        copyPublicDir: false,
        // Screens stand in the indexes of the areas, but nothing here opens them.
        rolldownOptions: { external: /\.vue$/, output: { entryFileNames: 'backend.mjs' } },
      },
    })
    return (await import(pathToFileURL(join(outDir, 'backend.mjs')).href)) as Backend
  } finally {
    await rm(outDir, { recursive: true })
  }
}

/** Puts the local back end beside the page, in development and in the preview of a build. */
export function localBackend(alias: Record<string, string>): Plugin {
  return {
    name: 'local-backend',
    // Only what changed would load again, and tell its part of the story onto the stocks that are there.
    hotUpdate({ modules }) {
      if (this.environment.name === 'ssr' && modules.length) this.environment.moduleGraph.invalidateAll()
    },
    configureServer(server) {
      server.middlewares.use(middleware(() => server.ssrLoadModule(ENTRY) as Promise<Backend>))
    },
    configurePreviewServer(server) {
      const started = start(alias)
      server.middlewares.use(middleware(() => started))
    },
  }
}
