import type { MaterialSpec, MaterialSpecValue } from './specs.api'

/** A spec that a material has, with those of its values in which it comes. */
export interface ChosenSpec extends Pick<MaterialSpec, 'id' | 'name'> {
  selectSpecValueList: Pick<MaterialSpecValue, 'id' | 'value' | 'state'>[]
}

/** A line for each spec. */
export const specsText = (specs: readonly ChosenSpec[]) =>
  specs
    .map(({ name, selectSpecValueList: values }) => `${name}：${values.map(({ value }) => value).join('、')}`)
    .join('\n')
