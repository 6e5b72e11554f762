/** What a list of nodes belongs to; its id is that of a style or template, or an order's number. */
export type NodeSource = 'goods' | 'order' | 'template'
