import { shallowRef } from 'vue'
import { useUserStore } from '@/store/user'
import { queryAttributeDefinitions, type AttributeDefinition } from './attributes.api'

/** The company's own fields, as soon as they are there; without them a record keeps what it has in them. */
export function useAttributeDefinitions() {
  const definitions = shallowRef<AttributeDefinition[]>([])

  async function load() {
    // Values name people by their ids alone.
    await useUserStore().GET_USERNAME_MAP()
    const { data } = await queryAttributeDefinitions({
      body: { enable: 1 },
      query: { sidx: 'createTime', sord: 'asc' },
      hideLoading: true,
    })
    definitions.value = data.list ?? []
  }
  // The user has been told why they are missing.
  load().catch((error: unknown) => console.warn('The fields of the company could not be loaded', error))

  return definitions
}
