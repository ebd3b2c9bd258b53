/*
 * Creates one archive with its samples and builds from it the service tables of inspectors and
 * mines, along with the figures that other modules ask for. Both tables and all the counts read
 * the same archive, so what a mine files shows up in the inspectors' next request without any
 * copying.
 */
import { alarmServices } from './alarms'
import { createArchive, currentRecords, writsOf } from './archive'
import { servicesOfBothSides } from './bothSides'
import { documentServices, documentsOf, type PastOf } from './documents'
import { mineServices, tasksAt } from './mine'
import { opinionsOn, ordersWith, reviewServices, stateOf } from './reviews'
import { addSamples } from './samples'
import { recordServices, type SchemeOf } from './siteRecords'
import { dangersOf, issuedWrits, writServices } from './writs'

export type { Past } from './samples'

/** The road from an inspection's record over its writs to the review, for one running server. */
export function createInspections(now: () => string, schemeOf: SchemeOf, pastOf: PastOf) {
  const archive = createArchive(now)
  addSamples(archive)

  const shared = servicesOfBothSides(archive)
  // In both tables a key that is spread later replaces an equal one from before.
  return {
    inspector: {
      ...shared,
      ...recordServices(archive, schemeOf),
      ...writServices(archive),
      ...documentServices(archive, pastOf),
      ...reviewServices(archive),
      ...alarmServices(now),
    },
    mine: { ...shared, ...mineServices(archive) },

    /** What an inspector's home counts. */
    counts: () => [
      { busiType: 'P_BTN_FIELD_RECHECK', num: ordersWith(archive, false).length },
      { busiType: 'P_BTN_DOC_GENERATED', num: documentsOf(archive).length },
    ],
    tasksAt: (mineCode: string) => tasksAt(archive, mineCode),

    /** What each inspection found, with the writ that names it and what became of it. */
    findings: () =>
      currentRecords(archive)
        .filter(({ status }) => status > 0)
        .map((record) => {
          // Type 2 is the order. Without one, the code and the dangers come from the record itself
          // and the opinion stays undefined. With several opinions, the first in the list is
          // taken, which is the one added last.
          const [order] = writsOf(archive, record, '2')
          return {
            ...record,
            code: order?.code ?? record.onsiteCode,
            isConfirmed: issuedWrits(archive, record).every(({ confirmStatus }) => confirmStatus === '2'),
            dangers: (order?.dangers ?? dangersOf(record)).map((danger) => ({ ...danger, state: stateOf(danger) })),
            opinion: order && opinionsOn(archive, order)[0]?.form.opinion,
          }
        }),
  }
}
export type Inspections = ReturnType<typeof createInspections>
