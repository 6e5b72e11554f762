const ALL = '全部'

/** What a field says of its choice. What limits nothing is as pale as a field nobody has touched. */
export function chosenText<Value>(choices: readonly { value: Value; text: string }[], value: Value) {
  const text = choices.find(choice => choice.value === value)?.text
  return text === ALL ? { placeholder: ALL } : { text }
}
