/** Counts from 10000 on are written in 万, with one decimal at most. */
export function shortCount(count: string | number | null | undefined) {
  const number = Number(count)
  if ((count ?? '') === '' || Number.isNaN(number)) return '--'
  return number < 10_000 ? String(number) : `${Math.round(number / 1000) / 10}万`
}
