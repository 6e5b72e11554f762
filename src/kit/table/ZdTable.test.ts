/*
 * Mounts the table into the document and drives it as a finger would: cells are found by their
 * text and tapped, and the popup editor is filled and confirmed with Enter. What comes of it is
 * read back as lines of joined cell texts, or from emitted events and callbacks. The helpers
 * search the whole document rather than one wrapper, so a test that mounts several tables in turn
 * has to unmount each before the next.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { describe, expect, it, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { settled } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import type { TableColumn, TableProps } from './types'
import ZdTable from './ZdTable.vue'

type Row = Record<string, unknown>

function show(props: TableProps<Row>) {
  return mount(ZdTable<Row>, { props, attachTo: document.body })
}

const textOf = (cell: Element) => cell.textContent ?? ''
/**
 * A cell without text still leaves its blank, so '蓝 3  3' has an empty third cell. Only lines
 * whose joined text is empty are dropped.
 */
const table = () =>
  [...document.querySelectorAll('tr')]
    .map(line => Array.from(line.children, textOf).join(' '))
    .filter(Boolean)

/**
 * The text must match exactly, and `place` picks among equal ones in document order. Without a
 * match nothing is clicked and nothing fails, so a misspelt text looks like a tap that opened no
 * editor.
 */
async function tap(text: string, place = 0) {
  const cells = [...document.querySelectorAll<HTMLElement>('th, td')].filter(cell => textOf(cell) === text)
  cells[place]?.click()
  await flushPromises()
}

/**
 * A popup whose inline style contains "none" counts as closed, even though its input is still in
 * the document.
 */
const editor = () => document.querySelector<HTMLInputElement>('.van-popup:not([style*="none"]) input')

/**
 * Setting a value by script fires no event, so `input` is dispatched by hand before Enter
 * confirms.
 */
async function enter(text: string) {
  const input = editor()
  if (!input) throw new Error('No editor is open')
  input.value = text
  input.dispatchEvent(new Event('input'))
  input.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }))
  await settled()
}

describe('a quantity grid', () => {
  const columns: TableColumn[] = [
    { field: 'color', title: '颜色/尺码' },
    { field: '1', title: 'S' },
    { field: '2', title: 'M' },
    { field: 'total', title: '小计' },
  ]
  // Made anew for each test, because an edit writes into the row objects themselves. 蓝 has no key
  // 2 at all, which is different from holding 0 there.
  const rows = () => [
    { color: '红', 1: 1, 2: 2 },
    { color: '蓝', 1: 3 },
  ]
  const grid = { columns, editMode: 'subTotal' as const, firstColumnField: 'color', lastColumnField: 'total' }

  // Filling a row or the grid writes only to sizes that a row already has, so 蓝 takes 5 under S
  // and its M stays blank. Filling a column adds the missing size too, which gives 蓝 3 + 5 = 8,
  // unless noEditNoNum is set; then 蓝 stays at 3.
  it.each([
    { what: 'a cell', cell: '2', text: '7', shown: ['红 1 7 8', '蓝 3  3', '小计 4 7 11'] },
    { what: 'nothing, which is 0', cell: '2', text: '', shown: ['红 1 0 1', '蓝 3  3', '小计 4 0 4'] },
    { what: 'a row', cell: '蓝', text: '5', shown: ['红 1 2 3', '蓝 5  5', '小计 6 2 8'] },
    { what: 'a column', cell: 'M', text: '5', shown: ['红 1 5 6', '蓝 3 5 8', '小计 4 10 14'] },
    {
      what: 'a column where it has values',
      cell: 'M',
      text: '5',
      noEditNoNum: true,
      shown: ['红 1 5 6', '蓝 3  3', '小计 4 5 9'],
    },
    { what: 'the whole grid', cell: '颜色/尺码', text: '5', shown: ['红 5 5 10', '蓝 5  5', '小计 10 5 15'] },
  ])('takes $what and sums up anew', async ({ cell, text, noEditNoNum, shown }) => {
    const onAfterEdit = vi.fn()
    const tableData = rows()
    const wrapper = show({ ...grid, tableData, noEditNoNum, onAfterEdit })
    // The text 2 stands twice in the table, as the cell of 红 and as the sum of M. The first one is
    // tapped, and the sums come last.
    await tap(cell)
    await enter(text)
    expect(table()).toEqual(['颜色/尺码 S M 小计', ...shown])
    expect(wrapper.emitted('update:tableData')).toEqual([[tableData]])
    expect(onAfterEdit).toHaveBeenCalledOnce()
    // The total is computed for drawing only; the screen's own row must not gain the field.
    expect(tableData[0]).not.toHaveProperty('total')
  })

  it('lets nothing follow from a value that is confirmed as it was', async () => {
    const onAfterEdit = vi.fn()
    show({ ...grid, tableData: rows(), onAfterEdit })
    await tap('2')
    await enter('2')
    // The entry becomes the number 2, which the row already holds, so `confirm` returns before it
    // writes or reports.
    expect(onAfterEdit).not.toHaveBeenCalled()
  })

  it('draws only the rows anew that an edit changes', async () => {
    const drawn: unknown[] = []
    const counting = columns.map(column =>
      column.field === 'color'
        ? { ...column, renderBodyCell: ({ row }: { row: Row }) => drawn.push(row.color) }
        : column,
    )
    show({ ...grid, columns: counting, tableData: rows() })
    await tap('2')
    // Forgets the first drawing, so that only what the edit causes is counted.
    drawn.length = 0
    await enter('7')
    // The sum row goes through renderBodyCell as well, with 小计 in its colour field. 蓝 is missing
    // because nothing in its row changed.
    expect(drawn).toEqual(['红', '小计'])
  })

  // A row is named by its first cell and a column by its title; the corner header fills everything
  // and needs no name.
  it.each([
    { cell: '蓝', says: '填入整行：蓝' },
    { cell: 'M', says: '填入整列：M' },
    { cell: '颜色/尺码', says: '填入整张表' },
  ])('says what a tap on $cell fills', async ({ cell, says }) => {
    show({ ...grid, tableData: rows() })
    await tap(cell)
    expect(document.body.textContent).toContain(says)
  })

  it('takes nothing for a size that a colour does not have', async () => {
    const wrapper = show({ ...grid, tableData: rows(), noEditNoNum: true })
    const cell = wrapper.get<HTMLTableCellElement>('.is-void').element
    // The void cell is still drawn and keeps its place as the third of the row, so the cells after
    // it do not shift.
    expect(cell.cellIndex).toBe(2)
    cell.click()
    await flushPromises()
    expect(editor()).toBeNull()
  })

  it('keeps sums and closed columns from being edited', async () => {
    const closed = columns.map(column =>
      column.field === '2' ? { ...column, edit: 'none' as const } : column,
    )
    show({ ...grid, columns: closed, tableData: rows() })
    // The first 小计 is the header of the last column, so place 1 picks the label of the sum row. 4
    // and 6 are sums, while M and 2 belong to the closed column.
    for (const text of ['小计', '4', '6', 'M', '2']) await tap(text, text === '小计' ? 1 : 0)
    expect(editor()).toBeNull()
    await tap('红')
    await enter('9')
    // Filling a row passes over closed columns: S becomes 9, M keeps its 2, and the sum is 11.
    expect(table()[1]).toBe('红 9 2 11')
  })
})

describe('other tables', () => {
  const columns: TableColumn[] = [
    { field: 'name', title: '物料' },
    { field: 'price', title: '单价', editType: 'number', isBatchEdit: true },
    { field: 'note', title: '备注' },
  ]
  const rows = () => [
    { name: '拉链', price: 1.5, note: '急' },
    { name: '纽扣', price: 0.2, note: 'A01error' },
  ]

  // The header of 单价 opens even where no cell does, because isBatchEdit lets it fill the column
  // whatever rule holds for the cells. Only a refusal or own events stop it as well. editRows
  // counts from 0, so [1] leaves 0.2 alone, and the rule looks at the note only, so it opens the
  // whole row of 拉链.
  it.each<{ mode: string; props: TableProps<Row>; opens: string[] }>([
    { mode: 'nothing listed', props: {}, opens: ['单价'] },
    { mode: 'listed columns', props: { editColumns: ['price'] }, opens: ['单价', '1.5', '0.2'] },
    { mode: 'listed rows', props: { editColumns: ['price'], editRows: [1] }, opens: ['单价', '0.2'] },
    {
      mode: 'a rule',
      props: { customEditCellFlag: ({ note }) => note === '急' },
      opens: ['单价', '拉链', '1.5', '急'],
    },
    {
      mode: 'all but some',
      props: { editMode: 'single', firstColumnField: 'name', noEditFields: ['note'] },
      opens: ['单价', '1.5', '0.2'],
    },
    { mode: 'a refusal', props: { editColumns: ['price'], onBeforeEdit: () => false }, opens: [] },
    { mode: 'own events', props: { editColumns: ['price'], eventCustomOption: {} }, opens: [] },
  ])('with $mode, taps on $opens open the editor', async ({ props, opens }) => {
    const opened = []
    for (const text of ['物料', '单价', '拉链', '1.5', '急', '纽扣', '0.2', 'A01error']) {
      // Each text gets a table of its own, since an editor left open by one tap would be counted
      // for the next.
      const shown = show({ columns, tableData: rows(), ...props })
      await tap(text)
      if (editor()) opened.push(text)
      shown.unmount()
    }
    expect(opened).toEqual(opens)
  })

  it('offers a marked value without its mark, and stores text without blanks around it', async () => {
    const tableData = rows()
    show({ columns, tableData, editMode: 'single' })
    await tap('A01error')
    expect(editor()?.value).toBe('A01')
    await enter(' A02 ')
    // Outside a quantity grid a column without an editType takes text. It is trimmed and written
    // into the very row that was passed in, so the test's own array shows it.
    expect(tableData[1]?.note).toBe('A02')
  })

  it('hands taps on special columns to the screen, with all that the column holds', async () => {
    const special = { field: 'name', title: '物料', customEditCell: true, supplierId: 7 }
    const tableData = rows()
    const wrapper = show({ columns: [special], tableData, editMode: 'single' })
    await tap('纽扣')
    await tap('物料')
    expect(wrapper.emitted('customEditBodyCell')).toEqual([
      [{ column: special, rowIndex: 1, row: tableData[1], tableData }],
    ])
    // The comparison above would accept a copy. A screen that writes into the row it is handed
    // needs the same object.
    expect(wrapper.emitted<{ row: Row }[]>('customEditBodyCell')?.[0]?.[0]?.row).toBe(tableData[1])
    expect(wrapper.emitted('customEditHeaderCell')).toEqual([[{ column: special, rowIndex: 0 }]])
    expect(editor()).toBeNull()
  })

  it('shows spec columns only where there are specs', async () => {
    const specs = [...columns, { field: 'matSpec', title: '规格' }, { field: 'specList', title: '规格值' }]
    // A row that does not mention noSpec, such as this 小计, does not bring the spec columns in.
    const wrapper = show({ columns: specs, tableData: [{ name: '拉链', noSpec: true }, { name: '小计' }] })
    expect(table()[0]).toBe('物料 单价 备注')
    await wrapper.setProps({ tableData: [{ name: '拉链', noSpec: false }] })
    expect(table()[0]).toBe('物料 单价 备注 规格 规格值')
    await wrapper.setProps({ tableData: [] })
    expect(table()[0]).toBe('物料 单价 备注')
    // With no rows to judge by, the setting decides, and the columns appear although the table is
    // still empty.
    useUserStore().sysConfigList = [{ configKey: 'isOpenMaterialMulSpec', configValue: '1' }]
    await flushPromises()
    expect(table()[0]).toBe('物料 单价 备注 规格 规格值')
  })

  it('draws cells as columns and slots say, and follows changes in the rows', async () => {
    const tableData = ref<Row[]>(rows())
    const drawn: TableColumn<Row>[] = [
      {
        field: 'name',
        renderHeaderCell: ({ column }) => h('b', `*${column.field}`),
        renderFooterCell: () => '合计',
      },
      { field: 'price', title: '单价', renderBodyCell: ({ row, rowIndex }) => `${rowIndex}: ${row.price}` },
      { field: 'note', title: '备注' },
    ]
    mount(ZdTable<Row>, {
      props: { columns: drawn, tableData: tableData.value, footerData: [{ price: 1.7 }] },
      slots: { 'body-note': ({ row }: { row: Row }) => `(${row.note})` },
      attachTo: document.body,
    })
    // The change goes through the ref's reactive proxy; Vue would not notice the same write to the
    // plain row.
    Object.assign(tableData.value[0] ?? {}, { price: 2 })
    await flushPromises()
    // The footer row holds only a price: its name comes from renderFooterCell, and its empty note
    // leaves the blank at the end.
    expect(table()).toEqual(['*name 单价 备注', '拉链 0: 2 (急)', '纽扣 1: 0.2 (A01error)', '合计 1.7 '])
  })

  it('follows slots that come and go', async () => {
    const isEditing = ref(false)
    const screen = defineComponent({
      components: { ZdTable },
      setup: () => ({ isEditing, columns, rows: rows() }),
      template: `<ZdTable :columns :table-data="rows" class="m-2" id="lines" v-show="!isEditing">
        <template v-if="isEditing" #body-note="{ row }">[{{ row.note }}]</template>
      </ZdTable>`,
    })
    const wrapper = mount(screen, { attachTo: document.body })
    expect(wrapper.get('#lines').classes()).toContain('m-2')
    isEditing.value = true
    await flushPromises()
    // v-show has hidden the table by now, but it stays in the document, so its text can still be
    // read.
    expect(table()[1]).toBe('拉链 1.5 [急]')
    expect(wrapper.get('#lines').isVisible()).toBe(false)
  })

  it('shows what its screen changes in other rows after an edit', async () => {
    show({
      columns,
      tableData: rows(),
      editColumns: ['price'],
      places: 1,
      onAfterEdit: ([, second], _column, _rowIndex, value) => Object.assign(second ?? {}, { price: value }),
    })
    await tap('1.5')
    // What has not been changed changes nothing else.
    await enter('1.5')
    // onAfterEdit would have put 1.5 into the second row, so the 0.2 there shows that it was not
    // called.
    expect(table().slice(1)).toEqual(['拉链 1.5 急', '纽扣 0.2 A01error'])
    await tap('1.5')
    await enter('3')
    expect(table().slice(1)).toEqual(['拉链 3 急', '纽扣 3 A01error'])
  })

  it('merges cells, and knows which one was tapped beside them', async () => {
    const covered = { rowspan: 0, colspan: 0 }
    const cellSpanOption: TableProps<Row>['cellSpanOption'] = {
      bodyCellSpan: ({ column, rowIndex }) =>
        column.field === 'name' ? (rowIndex ? covered : { rowspan: 2, colspan: 1 }) : undefined,
    }
    const wrapper = show({ columns, tableData: rows(), cellSpanOption })
    expect(table()).toEqual(['物料 单价 备注', '拉链 1.5 急', '0.2 A01error'])
    // The name above spans both rows, so 0.2 is the first cell element of its line although its
    // column is the second. The spans have to be counted to arrive at price.
    await tap('0.2')
    expect(wrapper.emitted('bodyCellClick')).toMatchObject([[{ column: { field: 'price' }, rowIndex: 1 }]])
  })

  it('reports the order that a tap on a header asks for, before the tap itself', async () => {
    // Both callbacks push into one list, which makes their order visible.
    const heard: unknown[] = []
    const sorted: TableColumn[] = [
      { field: 'name', title: '物料', sortBy: 'desc' },
      { field: 'price', title: '单价', sortBy: 'asc' },
      { field: 'note', title: '备注' },
    ]
    mount(ZdTable<Row>, {
      props: {
        columns: sorted,
        sortOption: { sortChange: orders => heard.push(orders) },
        onHeaderCellClick: ({ column }) => heard.push(column.title),
      },
      attachTo: document.body,
    })
    for (const title of ['单价', '物料', '备注']) await tap(title)
    // A tap takes asc to desc and desc to none, and clears the order of the other column. 备注 has
    // no sortBy, so only the tap itself is heard.
    expect(heard).toEqual([{ name: '', price: 'desc' }, '单价', { name: '', price: '' }, '物料', '备注'])
  })

  it('selects rows one by one and all together', async () => {
    const chosen: unknown[] = []
    show({
      columns: [{ field: 'tick', type: 'checkbox' }, ...columns],
      tableData: rows(),
      rowKeyFieldName: 'name',
      checkboxOption: {
        defaultSelectedRowKeys: ['纽扣'],
        selectedRowChange: ({ selectedRowKeys }) => chosen.push(selectedRowKeys),
        selectedAllChange: ({ selectedRowKeys }) => chosen.push(selectedRowKeys),
      },
    })
    const boxes = document.querySelectorAll<HTMLElement>('.zd-grid-check')
    // Box 0 is in the header. 拉链 joins the preselected 纽扣, so all are chosen and the header clears
    // them; its second tap selects all in row order, and box 2 takes 纽扣 out again.
    for (const box of [1, 0, 0, 2]) {
      boxes[box]?.click()
      await flushPromises()
    }
    expect(chosen).toEqual([['纽扣', '拉链'], [], ['拉链', '纽扣'], ['拉链']])
  })

  it('draws only a screenful of many rows, and says which', () => {
    const scrolling = vi.fn()
    const tableData = Array.from({ length: 1000 }, (_, index) => ({ name: index }))
    show({ columns, tableData, maxHeight: 400, virtualScrollOption: { minRowHeight: 40, scrolling } })
    // A height of 400 holds ten rows of 40, and the header is the eleventh line. The end index 9
    // is the last visible row itself, not the one after it.
    expect(table()).toHaveLength(11)
    expect(scrolling.mock.calls).toEqual([[{ visibleStartIndex: 0, visibleEndIndex: 9 }]])
  })
})

// A kept row is found again by identity, a copied one by having the same value in every field.
it.each([
  ['kept', (row: Row) => row],
  ['copied', (row: Row) => ({ ...row })],
])('edits the row that was tapped, though a line was scanned in above it: %s', async (_, again) => {
  const fabric = { name: '面布', number: 1 }
  const button = { name: '工字扣', number: 2 }
  const columns: TableColumn[] = [
    { field: 'name', title: '物料' },
    { field: 'number', title: '领料数', number: true },
  ]
  const wrapper = show({ columns, tableData: [fabric, button], editColumns: ['number'] })
  await tap('2')
  // While the editor is open, 工字扣 moves from index 1 to 2. Writing to the old index would put 55
  // into 里布.
  await wrapper.setProps({ tableData: [fabric, { name: '里布', number: 1 }, button].map(again) })
  await enter('55')
  expect(table()).toEqual(['物料 领料数', '面布 1', '里布 1', '工字扣 55'])
})
