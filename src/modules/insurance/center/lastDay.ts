const FIRST_KNOWN_END = new Date(2025, 10, 1)

/** Until when services are planned and records searched for: the end of next year. */
export function lastDay(today = new Date()) {
  const end = new Date(today.getFullYear() + 1, 11, 31)
  return end > FIRST_KNOWN_END ? end : FIRST_KNOWN_END
}
