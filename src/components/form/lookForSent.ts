/**
 * Looks for a new record in a list where only its own text tells it from those of others. Just that text may be edited after
 * a lost answer, so each version that went out stays in the draft, and any of them may be the one that stands there.
 */
export function lookForSent<Version, Id>(
  draft: { sent?: Version[] },
  version: Version,
  find: (version: Version) => Promise<Id[]>,
) {
  const text = JSON.stringify(version)
  const sent = [...(draft.sent ?? []).filter((other) => JSON.stringify(other) !== text), version]
  draft.sent = sent
  return async () => (await Promise.all(sent.map(find))).flat()
}
