/**
 * Looks for a new record in a list that holds those of others as well, where only the text tells them apart. The text may have been edited
 * after a lost answer. So the draft keeps each version that was sent: any of them may be the one in the list.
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
