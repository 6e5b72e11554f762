/*
 * Mounts a table whose slot prints only how many rows it was handed, so a paragraph in the
 * document stands for one drawn copy of the rows.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import FirstRows from './FirstRows.vue'

const listed = () => [...document.querySelectorAll('p')].map(({ textContent }) => textContent)

it('shows the first rows of a long table in the page, and all on a tap', async () => {
  const table = mount(FirstRows<number>, {
    props: { title: '统计', rows: Array.from({ length: 12 }, (_, index) => index) },
    slots: { default: '<template #default="{ shown }"><p>{{ shown.length }}</p></template>' },
    attachTo: document.body,
  })
  expect(listed()).toEqual(['12'])
  expect(table.find('button').exists()).toBe(false)

  await table.setProps({ rows: Array.from({ length: 450 }, (_, index) => index) })
  expect(listed()).toEqual(['8'])
  await table.get('button').trigger('click')
  await flushPromises()
  // The short copy stays, and the full one follows it in the document.
  expect(listed()).toEqual(['8', '450'])
})
