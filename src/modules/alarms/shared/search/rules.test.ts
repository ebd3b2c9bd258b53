/*
 * Feeds series of picks to `choose` and checks the search and the greyed rows at the end. Both
 * kinds of search are covered, because running alarms lose their reason in the authority's search
 * but can still be given one in a mine's.
 */
import { expect, it } from 'vitest'
import { type Choices, centerSearch, choose, mineSearch, type SearchKind } from './rules'

function choosing(kind: SearchKind, steps: readonly object[]) {
  let choices: Choices = { search: {}, greyed: [] }
  // Each step starts from the result of the one before, so the rules also meet values and greyed
  // rows left by earlier picks.
  for (const step of steps) choices = choose(kind, choices, { ...step })
  // Cleared fields remain as keys with undefined, which the JSON round trip drops. Sorting makes
  // the order of greying irrelevant, so the cases list their rows alphabetically.
  return { search: JSON.parse(JSON.stringify(choices.search)), greyed: [...choices.greyed].sort() }
}

it.each([
  [
    'running alarms have neither state, reason nor feedback',
    centerSearch,
    [{ handleStatusCode: '0' }, { alarmStatusCode: '1' }],
    { alarmStatusCode: '1' },
    ['handled', 'operation', 'reason'],
  ],
  [
    'ended ones can be asked for everything again',
    centerSearch,
    [{ alarmStatusCode: '1' }, { alarmStatusCode: '0' }],
    { alarmStatusCode: '0' },
    [],
  ],
  [
    'a reason stands for unhandled alarms',
    centerSearch,
    [{ alarmReasonCode: '1' }],
    { alarmReasonCode: '1', handleStatusCode: '0', alarmStatus: '1' },
    ['operation'],
  ],
  [
    'handled ones have a feedback in place of a reason',
    centerSearch,
    [{ alarmReasonCode: '1' }, { handleStatusCode: '2' }, { alarmHandleTypeCode: '3' }],
    { handleStatusCode: '2', alarmStatus: '1', alarmHandleTypeCode: '3' },
    ['reason'],
  ],
  [
    'a mine asks its running alarms for their reason',
    mineSearch,
    [{ dealClass: '3' }, { alarmStatus: 'SA000' }, { reasonClass: '1' }],
    { alarmStatus: 'SA000', dealStatus: '0', reasonClass: '1' },
    ['handled', 'operation'],
  ],
] as const)('%s', (_, kind, steps, search, greyed) => {
  expect(choosing(kind, steps)).toEqual({ search, greyed })
})
