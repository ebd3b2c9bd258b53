/** The sum of those that are known, each as a whole number; nothing if none is. */
export function wholeOf(figures: (string | number | null | undefined)[]) {
  const known = figures.filter((figure) => (figure ?? '') !== '')
  return known.length ? known.reduce((sum: number, figure) => sum + Math.round(Number(figure) || 0), 0) : undefined
}
