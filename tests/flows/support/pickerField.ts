import type { Page } from 'playwright-core'

/** A field whose value is chosen in a list: a tap opens that, and what is chosen stands in it. */
export const pickerField = (page: Page, label: string) =>
  page.locator('.van-field[role=button]:visible', { has: page.getByText(label, { exact: true }) })
