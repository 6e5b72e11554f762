/** What a list hands to its `FilterPanel`, or to the part that fills one: `<FilterPanel v-bind="panel">`. */
export interface FilterBinding<Filter extends object> {
  modelValue: Filter
  'onUpdate:modelValue': (filter: Filter) => void
  show: boolean
  'onUpdate:show': (open: boolean) => void
  defaults: Filter
}
