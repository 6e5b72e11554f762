/** The longest name that is shown and saved. */
const NAME_LENGTH = 32

function split(name: string) {
  const dot = name.lastIndexOf('.')
  return dot < 0 ? { stem: name, end: '' } : { stem: name.slice(0, dot), end: name.slice(dot) }
}

/** The text after the last "."; empty without one. */
export const getFileExtension = (name: string) => split(name).end.slice(1)

/** A long name loses the end of its stem and keeps its extension. */
export function shortName(name: string): string {
  const { stem, end } = split(name)
  return (stem.slice(0, Math.max(0, NAME_LENGTH - end.length)) + end).slice(0, NAME_LENGTH)
}

/** Sets apart files of one name. */
export function stampedName(name: string, time = Date.now()): string {
  const { stem, end } = split(name)
  return `${stem}${time}${end}`
}
