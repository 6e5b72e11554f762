import type { Client } from './clients.api'

/** As lists and pickers hand it on: whole, with its name where every record has it. */
export type NamedClient = Client & { name: string }

/** A whole row when it was picked; a document may know no more than id and name. */
export type ChosenClient = Pick<NamedClient, 'id' | 'name'> & Partial<Client>
