import { useUserStore } from '@/store/user'
import { queryAttributeDefinitions, type AttributeDefinition } from './attributes.api'

/** The company's own fields; none when they cannot be had: a record then keeps what it has in them. */
export async function loadAttributeDefinitions(): Promise<AttributeDefinition[]> {
  const query = { sidx: 'createTime', sord: 'asc' } as const
  try {
    const [{ data }] = await Promise.all([
      queryAttributeDefinitions({ body: { enable: 1 }, query, hideLoading: true }),
      // Values name people by their ids alone.
      useUserStore().GET_USERNAME_MAP(),
    ])
    return data.list ?? []
  } catch (error) {
    console.warn('The fields of the company could not be loaded', error)
    return []
  }
}
