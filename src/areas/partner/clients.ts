import type { Entry, ListedDictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { queryClientList, type Client } from './clients.api'

type ClientEntry = Entry & Partial<Client>

const clients: ListedDictionary<ClientEntry> = {
  noun: '客户',
  calls: {
    async queryList({ body, query: { page, limit: pageSize }, hideLoading }) {
      const clientName = body.name || undefined
      const { data } = await queryClientList({ body: { page, pageSize, clientName }, hideLoading })
      return { data: { ...data, list: data.list.map(client => ({ ...client, name: client.clientName })) } }
    },
  },
  isEnabled: ({ state }) => state === 1,
  note: ({ cellphone }) => cellphone,
  texts: { search: '搜索客户名称/手机号/备注' },
}

export const ClientPicker = dictionaryPicker(clients)
