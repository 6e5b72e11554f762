import type { Plugin } from 'vite'

/** Web views that know the youngest of the polyfilled functions need none of them. */
export const polyfillsOnlyWhereNeeded: Plugin = {
  name: 'polyfills-only-where-needed',
  enforce: 'post',
  transformIndexHtml: {
    order: 'post',
    handler: html =>
      html.replace(
        /<script type="module" crossorigin src="([^"]*polyfills[^"]*)"><\/script>/,
        (_, src) =>
          `<script>[].toSorted||document.write('<script type="module" crossorigin src="${src}"><\\/script>')</script>`,
      ),
  },
}

/**
 * The router looks for scroll positions of an earlier visit, which this client keeps itself. There are none at first, and
 * the error that this throws makes the engine read the whole script again, which takes a cheap phone longer than to draw
 * the login.
 */
export const routerWithoutScroll: Plugin = {
  name: 'router-without-scroll',
  transform: {
    filter: { id: /vue-router/ },
    handler: code =>
      code
        .replace('JSON.parse(sessionStorage[SCROLL_KEY])', '{}')
        .replace('sessionStorage[SCROLL_KEY] = JSON.stringify(scrollPositions)', ''),
  },
}

/** Lists the files of the screens, which the client fetches once it has started. */
export const screenList: Plugin = {
  name: 'screen-list',
  apply: 'build',
  generateBundle(_options, bundle) {
    const chunks = Object.values(bundle).filter(file => file.type === 'chunk' && !file.isEntry)
    const files = chunks.flatMap(chunk => [chunk.fileName, ...(chunk.viteMetadata?.importedCss ?? [])])
    this.emitFile({ type: 'asset', fileName: 'screens.json', source: JSON.stringify([...new Set(files)]) })
  },
}

/** A shell that does not run its bridge script by itself has it named: the client looks for the bridge at once. */
export function shellScriptFirst(): Plugin {
  let src: string | undefined
  return {
    name: 'shell-script-first',
    enforce: 'post',
    configResolved: config => void (src = config.env.VITE_SHELL_SCRIPT),
    transformIndexHtml: {
      order: 'post',
      handler: () => (src ? [{ tag: 'script', attrs: { src }, injectTo: 'head-prepend' }] : []),
    },
  }
}
