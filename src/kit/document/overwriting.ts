/**
 * For a record that is sent as a whole: asks before it undoes what somebody else has saved meanwhile. That is neither
 * what was opened, nor what is sent now: after an answer that was lost, the server has the latter already.
 */
export const overwriting = (
  noun: string,
  stored: () => Promise<string | undefined>,
  ...own: (string | undefined)[]
) => ({
  async question() {
    const now = await stored()
    return now === undefined || own.includes(now) ? undefined : `${noun}已有新的修改，继续保存将会覆盖`
  },
  confirmText: '继续保存',
})
