import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useSteps } from './useSteps'

/** A screen on which each step can be tapped, and which tells what would be sent. */
const open = () =>
  mount({
    setup: () =>
      useSteps([
        { name: 'isOut', label: '直接出库' },
        { name: 'isRecycle', label: '自动收料' },
        { name: 'isPick', label: '自动领料' },
      ]),
    template: `
      <button v-for="row in rows" @click="row.value = row.value ? 0 : 1">{{ row.isOffered }}</button>
      <p>{{ Object.values(taken()).join() }}</p>`,
  })

it('takes back what follows when a step is switched off', async () => {
  const screen = open()
  const sent = () => screen.get('p').text()
  for (const button of screen.findAll('button')) await button.trigger('click')
  expect(sent()).toBe('1,1,1')
  expect(open().get('p').text()).toBe('1,1,1')

  await screen.get('button').trigger('click')
  expect(sent()).toBe('0,0,0')
  expect(screen.findAll('button').map(button => button.text())).toEqual(['true', 'false', 'false'])
  expect(['isOut', 'isRecycle', 'isPick'].map(key => localStorage.getItem(key)).join()).toBe('0,0,0')
})

it('sends no step whose switch is hidden, whatever another screen has left there', () => {
  localStorage.setItem('isOut', '0')
  localStorage.setItem('isPick', '1')
  expect(open().get('p').text()).toBe('0,0,0')
})
