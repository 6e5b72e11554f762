/**
 * Maps the screen names of this area to functions that import them on demand, so that a screen's
 * code is loaded when it is first needed. The map's type is merged into the `Screens` of the
 * navigation, so a key added here becomes a known name there.
 */
export const workbenchScreens = {
  home: () => import('./home/Home.vue'),
  basis: () => import('./basis/Basis.vue'),
  statistics: () => import('./statistics/Statistics.vue'),
  SetCommonFun: () => import('./commonFunctions/SetCommonFun.vue'),
  searchPage: () => import('./search/SearchPage.vue'),
  logQuery: () => import('./log/LogQuery.vue'),
  Message: () => import('@/kit/page/ScreensWithin.vue'),
  MessageMain: () => import('./messages/MessageMain.vue'),
  MessageList: () => import('./messages/MessageList.vue'),
  MessageDetail: () => import('./messages/MessageDetail.vue'),
  todoList: () => import('./todo/TodoList.vue'),
  // A list of its own: whoever has looked at what others have to do finds his own search again.
  todoListFromDetail: async () => {
    // Both imports yield the same component object. The copy has an identity of its own, by which
    // Vue tells components apart.
    const { default: list } = await import('./todo/TodoList.vue')
    return { default: { ...list } as typeof list }
  },
  todoDetail: () => import('./todo/TodoDetail.vue'),
  addTodo: () => import('./todo/AddAndEditTodo.vue'),
  editTodo: () => import('./todo/AddAndEditTodo.vue'),
  todoRules: () => import('./todoRules/TodoRules.vue'),
  rulesSetting: () => import('./todoRules/RulesSetting.vue'),
}

type AreaScreens = typeof workbenchScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}
