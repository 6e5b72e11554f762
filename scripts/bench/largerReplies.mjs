/** What the server answers for a measure that wants more than the factory has. */
const changes = new Map()

/** Lets replies from the path bear other data, made of those that the factory has. */
export function answerWith(path, change) {
  changes.set(path, change)
}

/** On the server: intercepted by the browser's tools, a reply of two megabytes costs the page half a second. */
export const largerReplies = {
  name: 'larger-replies',
  enforce: 'pre',
  configurePreviewServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      const [, change] = [...changes].find(([path]) => request.url.includes(path)) ?? []
      if (change) {
        const { end } = response
        response.end = body => {
          const reply = JSON.parse(body)
          end.call(response, JSON.stringify({ ...reply, data: change(reply.data) }))
        }
      }
      next()
    })
  },
}
