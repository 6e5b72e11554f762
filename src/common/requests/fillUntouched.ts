/**
 * For fields that follow from a choice, once the server has answered. One that the user has changed since the question
 * keeps what he has chosen:
 *
 *     const fill = fillUntouched(form)
 *     const { data } = await getOrder({ query })
 *     fill({ storehouse: data.storehouse })
 */
export function fillUntouched<Form extends object>(form: Form) {
  const before = { ...form }
  return (answer: Partial<Form>) => {
    const isUntouched = (field: string) => form[field as keyof Form] === before[field as keyof Form]
    Object.assign(form, Object.fromEntries(Object.entries(answer).filter(([field]) => isUntouched(field))))
  }
}
