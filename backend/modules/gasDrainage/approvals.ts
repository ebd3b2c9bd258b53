/*
 * Keeps the approval state that the module's other services share, and offers the calls that
 * change it. A record waits until the approver approves or refuses it with his password; from then
 * on waits, statusOf and flowOf all report that decision. The state lives in the closure of
 * createDecisions, so services must be given the same instance to agree with each other. Records
 * other than the waiting ones count as approved long since.
 */
import { dayText, timeText } from '../../clock'
import { type Call, ok, refuse, type ServiceTable } from '../../service'
import { type Person, people, type World } from '../../world'
import { approvalPasswordOf } from '../waterExploration/approvals'
import { done } from './answers'

/**
 * Adding a kind here also demands an id for it in the waiting record below, or the types no longer
 * check.
 */
export type Kind = 'plan' | 'planChange' | 'design' | 'designChange' | 'measure' | 'measureChange' | 'acceptance'

/** One record of each kind waits, always for this engineer. He has an approval password. */
const APPROVER = '王大勇'
const DAY = 86_400_000

interface Decision {
  status: 'Approved' | 'Refuse'
  time: string
}

export function createDecisions(world: World) {
  // The ids are those of faces, except for an acceptance, which is about a hole: 1001 is the first
  // hole of the first face.
  const waiting: Record<Kind, string> = {
    plan: '1',
    planChange: '1',
    design: '1',
    designChange: '1',
    measure: '1',
    measureChange: '1',
    acceptance: '1001',
  }
  // One entry per kind is enough, since one record of each kind can wait. An entry means decided,
  // whether approved or refused.
  const decisions = new Map<Kind, Decision>()
  const waits = (kind: Kind, id: string, { name }: Person) =>
    waiting[kind] === id && name === APPROVER && !decisions.has(kind)

  // Makes the handler for one kind and one outcome. Some clients append a suffix to the id, which
  // is cut off before the comparison: with 'SGCS', both '1SGCS' and '1' mean record 1.
  const decide =
    (kind: Kind, agrees: boolean, suffix = '') =>
    ({ user, body, query }: Call) => {
      // A field in the body goes before the same one in the query, so one handler serves POST and
      // GET calls.
      const given = (field: string) => String(body[field] ?? query(field))
      if (!waits(kind, given('id').replace(new RegExp(`${suffix}$`), ''), user)) return refuse('该记录不在您的审批中')
      // A wrong password returns before anything is stored, so the record goes on waiting and the
      // call can be repeated.
      if (given('password') !== approvalPasswordOf(user.name)) return refuse('密码错误')
      // From here on waits is false for this kind, so a second decision is refused and cannot
      // replace the first.
      decisions.set(kind, { status: agrees ? 'Approved' : 'Refuse', time: world.time() })
      return done()
    }
  // The change of a design is written out below instead, because its refusal arrives as a GET.
  const both = (kind: Kind, place: string, suffix?: string): ServiceTable => ({
    [`POST /mkwszc/api/${place}/approved`]: decide(kind, true, suffix),
    [`POST /mkwszc/api/${place}/refuse`]: decide(kind, false, suffix),
  })

  return {
    waits,
    // Unlike waits, this stays true after he has decided.
    isApprover: ({ name }: Person) => name === APPROVER,
    /** How its approval went: who sent it, and what the others have said. */
    flowOf(kind: Kind, id: string, timeField = 'approvedTime') {
      const before = (days: number) => timeText(Number(world.now()) - days * DAY)
      // Undefined while the record still waits, which shows below as 'Approving' with an empty
      // time.
      const decided = waiting[kind] === id ? decisions.get(kind) : { status: 'Approved', time: before(2) }
      return [
        [{ userName: '赵军', approvedStatus: 'Approved', [timeField]: before(4) }],
        [
          { userName: '李秀英', approvedStatus: 'Approved', [timeField]: before(3) },
          {
            userName: APPROVER,
            approvedStatus: decided?.status ?? 'Approving',
            [timeField]: decided?.time ?? '',
          },
        ],
      ]
    },
    statusOf: (kind: Kind, id: string) =>
      waiting[kind] === id ? (decisions.get(kind)?.status ?? 'Approving') : 'Approved',
    /** The day on which a record begins that was drawn up so many days ago. */
    dayBefore: (days: number) => `${dayText(Number(world.now()) - days * DAY)} 08:00:00`,

    services: {
      ...both('plan', 'taskPlan'),
      ...both('planChange', 'taskPlan/altering'),
      ...both('design', 'tunnelDesign'),
      'POST /mkwszc/api/design/altering/approved': decide('designChange', true),
      'GET /mkwszc/api/design/altering/refuse': decide('designChange', false),
      ...both('measure', 'TunnelConstruction', 'SGCS'),
      ...both('measureChange', 'tunnelConstruction/altering'),
      ...both('acceptance', 'drilling/acceptance'),

      'GET /cpds-approving/api/userConfig/pass/:phone': ({ param }) => {
        const person = people.find(({ phone }) => phone === param('phone'))
        return ok(Boolean(person && approvalPasswordOf(person.name)))
      },
      'GET /cpds-approving/api/approving/check-approved/:id/:phone': ({ param }) => {
        const user = people.find(({ phone }) => phone === param('phone'))
        // The answer is true when nothing is left to approve: for hole 1001 and the approver's
        // phone it is false until he decides. An unknown phone also gives true.
        return ok(!(user && waits('acceptance', param('id'), user)))
      },
    } as ServiceTable,
  }
}
export type Decisions = ReturnType<typeof createDecisions>
