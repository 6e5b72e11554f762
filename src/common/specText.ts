/** The values of a material SKU, one of each spec; `默认` for a material without specs. */
export const specText = (specs: readonly { propertyValue?: string }[] = []) =>
  specs.map(({ propertyValue }) => propertyValue).join('-') || '默认'
