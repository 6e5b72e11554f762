interface TagPaint {
  bgColor: string
  textColor: string
}

/** The colours of tags, and of texts that tell a state. */
export const ZdTagColor = {
  zd: { bgColor: '#E6F2FF', textColor: '#007CFF' },
  blue: { bgColor: '#ECF3FF', textColor: '#6296F0' },
  plainBlue: { bgColor: '#c4ccf8', textColor: '#6C80ED' },
  gray: { bgColor: '#E5E6E8', textColor: '#8D8E8E' },
  green: { bgColor: '#D6F9E7', textColor: '#04C160' },
  orange: { bgColor: '#FFF3E1', textColor: '#FB9400' },
  yellow: { bgColor: '#FFEED1', textColor: '#F78A00' },
  lightRed: { bgColor: '#FFEFEC', textColor: '#F37C64' },
  red: { bgColor: '#FFE8E8', textColor: '#FF2614' },
  purple: { bgColor: '#F5EEFF', textColor: '#9F6EE7' },
  bluePurple: { bgColor: '#F0F0FF', textColor: '#5057EB' },
  white: { bgColor: '#FFFFFF', textColor: '#8D8E8E' },
  black: { bgColor: '#FFFFFF', textColor: '#121215' },
} satisfies Record<string, TagPaint>

export type TagColor = keyof typeof ZdTagColor

/** The palette entry of a name that may come from anywhere. */
export function findTagColor(name = ''): TagPaint | undefined {
  return Object.hasOwn(ZdTagColor, name) ? ZdTagColor[name as TagColor] : undefined
}
