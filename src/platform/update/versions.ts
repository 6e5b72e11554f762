function parts(version: string | number) {
  return String(version).split('.').map(Number)
}

/** 1 when a is newer, -1 when b is. Parts that only one of the two has count with `useLonger` alone. */
export function compareVersion(a: string | number, b: string | number, useLonger = false) {
  const first = parts(a)
  const second = parts(b)
  const length = (useLonger ? Math.max : Math.min)(first.length, second.length)
  for (let i = 0; i < length; i++) {
    const difference = (first[i] || 0) - (second[i] || 0)
    if (difference !== 0) return Math.sign(difference)
  }
  return 0
}
