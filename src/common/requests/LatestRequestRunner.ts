type Job = () => Promise<unknown>

/** Runs one job at a time and lets only the newest wait. */
export class LatestRequestRunner {
  /** The waiting job. */
  queue: { job: Job; settle(hasRun: boolean): void } | undefined
  isRunning = false

  /** Resolves once the job has ended, with false when a newer one took its place before it ran. */
  addReq(job: Job) {
    return new Promise<boolean>(settle => {
      this.queue?.settle(false)
      this.queue = { job, settle }
      void this.run()
    })
  }

  async run() {
    if (this.isRunning) return
    this.isRunning = true
    while (this.queue) {
      const { job, settle } = this.queue
      this.queue = undefined
      try {
        await job()
      } catch (error) {
        console.warn('A queued request failed', error)
      }
      settle(true)
    }
    this.isRunning = false
  }
}
