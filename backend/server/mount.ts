import type { IncomingMessage, ServerResponse } from 'node:http'
import { fileURLToPath } from 'node:url'
import { runnerImport, type Plugin } from 'vite'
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
      const loaded = runnerImport<Backend>(ENTRY, { configFile: false, resolve: { alias } })
      server.middlewares.use(middleware(async () => (await loaded).module))
    },
  }
}
