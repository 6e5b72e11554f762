import type { RouteComponent, RouteRecordRaw } from 'vue-router'
import { accountScreens } from '@/areas/account/screens'
import { basedataScreens } from '@/areas/basedata/screens'
import { designScreens } from '@/areas/design/screens'
import { financeScreens } from '@/areas/finance/screens'
import { finishedScreens } from '@/areas/finished/screens'
import { goodsScreens } from '@/areas/goods/screens'
import { materialScreens } from '@/areas/material/screens'
import { materialDocsScreens } from '@/areas/material-docs/screens'
import { nodesScreens } from '@/areas/nodes/screens'
import { outsourceScreens } from '@/areas/outsource/screens'
import { partnerScreens } from '@/areas/partner/screens'
import { planScreens } from '@/areas/plan/screens'
import { printScreens } from '@/areas/print/screens'
import { productionScreens } from '@/areas/production/screens'
import { purchaseScreens } from '@/areas/purchase/screens'
import { qualityScreens } from '@/areas/quality/screens'
import { ticketScreens } from '@/areas/ticket/screens'
import { wageScreens } from '@/areas/wage/screens'
import { warehouseDocsScreens } from '@/areas/warehouse-docs/screens'
import { workbenchScreens } from '@/areas/workbench/screens'
import { ROUTES, type RouteName, type RouteRow } from '@/navigation/routes'
import { screenInputs } from '@/navigation/screens'

type Screen = () => Promise<{ default: RouteComponent }>

/** Every route has its screen: a missing one does not compile. */
const screens: Record<RouteName, Screen> = {
  ...accountScreens,
  ...basedataScreens,
  ...designScreens,
  ...financeScreens,
  ...finishedScreens,
  ...goodsScreens,
  ...materialScreens,
  ...materialDocsScreens,
  ...nodesScreens,
  ...outsourceScreens,
  ...partnerScreens,
  ...planScreens,
  ...printScreens,
  ...productionScreens,
  ...purchaseScreens,
  ...qualityScreens,
  ...ticketScreens,
  ...wageScreens,
  ...warehouseDocsScreens,
  ...workbenchScreens,
}

function record(name: RouteName, row: RouteRow): RouteRecordRaw {
  const { path, redirect, within: _, ...meta } = row
  return {
    name,
    path,
    component: screens[name],
    ...(redirect ? { redirect } : {}),
    props: route => screenInputs(name, route),
    meta,
  } as RouteRecordRaw
}

const rowsWithin = (parent: RouteRow['within']) =>
  (Object.keys(ROUTES) as RouteName[])
    .filter(name => ROUTES[name].within === parent && name !== 'login')
    .map(name => record(name, ROUTES[name]))

/** Where every start leads. */
export const firstRoutes: RouteRecordRaw[] = [
  { path: '/', redirect: '/login' },
  record('login', ROUTES.login),
]

export const otherRoutes = (): RouteRecordRaw[] => [
  { path: '/tabs', component: () => import('./Layout.vue'), children: rowsWithin('Layout') },
  ...(rowsWithin(undefined).map(row =>
    row.name === 'Message' || row.name === 'Stock' ? { ...row, children: rowsWithin(row.name) } : row,
  ) as RouteRecordRaw[]),
  { path: '/:unknown(.*)*', redirect: '/home' },
]
