import { goBack, navigate } from '@/navigation/router'

type DocumentRoute = 'PickingReturnOrder' | 'AddMaterialIssueOrder' | 'AddMaterialRecoveryOrder'

/** A new document under its number; where the server has not told that, the list has it. */
export const showSaved = (route: DocumentRoute, ordersSn?: string) =>
  ordersSn ? navigate(route, { query: { ordersSn }, replace: true }) : goBack()
