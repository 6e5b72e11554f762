export const name = "work of the page's thread in the 10 s after the workbench stands, not slowed"
export const limit = 300

export const measure = phone =>
  phone.timeOfWork(async page => {
    await phone.logIn(page)
    await page.getByText('常用功能').waitFor()
  }, 10_000)
