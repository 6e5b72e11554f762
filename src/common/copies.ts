/** What a server knows a row by, and the document that it belongs to. */
const OWN = ['id', 'ordersSn', 'produceOrdersSn', 'inspectionSn', 'businessSn', 'createTime']

/**
 * A row that a document takes over from another one. What is sent with the id of a row changes that row, and may take
 * it away from where it was.
 */
export const copiedRow = <Row extends object>(row: Row) =>
  Object.fromEntries(Object.entries(row).filter(([field]) => !OWN.includes(field))) as Row
