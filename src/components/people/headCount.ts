type Figure = string | number | null | undefined

/** Fewer people underground than a mine is allowed, just as many, or more; nothing while one of them isn't known. */
export function headCountColour(underground: Figure, allowed: Figure) {
  if ((underground ?? '') === '' || (allowed ?? '') === '') return undefined
  const more = Number(underground) - Number(allowed)
  if (Number.isNaN(more)) return undefined
  return more > 0 ? 'var(--danger)' : more < 0 ? 'var(--good)' : 'var(--warn)'
}
