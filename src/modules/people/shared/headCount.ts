type Figure = string | number | null | undefined

/** The colour for fewer people underground than allowed, as many, or more. None while a number is missing. */
export function headCountColour(underground: Figure, allowed: Figure) {
  if ((underground ?? '') === '' || (allowed ?? '') === '') return undefined
  const more = Number(underground) - Number(allowed)
  if (Number.isNaN(more)) return undefined
  return more > 0 ? 'var(--danger)' : more < 0 ? 'var(--good)' : 'var(--warn)'
}
