import { figures } from '../books/books'
import { Tally } from '../books/lines'

/** What documents have added to the SKUs of an order, or to those of its materials, by field. */
export function sumsOf(ordersSn: string, key: 'skuId' | 'materialSkuId') {
  const tally = new Tally<string>()
  for (const { field, number, [key]: id } of figures.rows({ ordersSn })) tally.add(`${field}:${id}`, number)
  return <Field extends string>(id: number, fields: readonly Field[]) =>
    Object.fromEntries(fields.map(field => [field, tally.of(`${field}:${id}`)])) as Record<Field, number>
}
