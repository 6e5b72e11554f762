/*
 * Checks that the CSS of the vant controls in use is imported somewhere. Names come from the
 * import statements of the sources, and vant's own style modules tell which parts each control
 * needs. Both sides are compared as text, so nothing is mounted.
 */
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'

const sources = import.meta.glob<string>(['/src/**/*.{vue,ts}', '!/src/**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
})
const read = (path: string) => readFileSync(path, 'utf8')
const kebab = (name: string) => name.replace(/\B[A-Z]/g, letter => `-${letter}`).toLowerCase()

/** Inside other controls, for looks that no screen has. */
const UNSEEN = ['icon', 'picker-group', 'action-bar', 'action-bar-button']

it('has the styles of every control that is imported, and of those inside it', () => {
  const controls = new Set<string>()
  for (const source of Object.values(sources)) {
    for (const [, names = ''] of source.matchAll(/import \{([^}]+)\} from 'vant'/g)) {
      // Of `type PickerOption` only the word `type` is taken, which the test for a capital below
      // drops.
      for (const [, name = ''] of names.matchAll(/(?:^|,)\s*(\w+)/g)) {
        // showConfirmDialog shows a dialog.
        const control = /^(?:show|close)\w*(Toast|Dialog|ImagePreview)$/.exec(name)?.[1] ?? name
        if (/^[A-Z]/.test(control)) controls.add(kebab(control))
      }
    }
  }
  // Should the pattern stop matching, `missing` would be empty and the test would pass without
  // checking anything.
  expect(controls.size).toBeGreaterThan(20)

  // What a single part uses may come with it.
  const styles = [read('src/kit/theme/vant.css'), ...Object.values(sources)].join('\n')
  // `../../icon/index.css` names the part "icon"; a plain `../index.css` has no group and stands
  // for the control itself.
  const inside = (control: string) =>
    Array.from(
      read(`node_modules/vant/es/${control}/style/index.mjs`).matchAll(
        /"\.\.\/(?:\.\.\/([\w-]+)\/)?index\.css"/g,
      ),
      ([, part = control]) => part,
    )
  const missing = new Set(
    [...controls].flatMap(inside).filter(part => !styles.includes(`/${part}/index.css`)),
  )
  expect([...missing].filter(part => !UNSEEN.includes(part))).toEqual([])
})
