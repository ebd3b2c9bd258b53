/*
 * Follows an order's dangers from the mine's filing to the inspectors' verdict and the written
 * opinion. A danger's state is never stored but derived by stateOf from its refuse and
 * rectifyMeasure fields, and the lists and checks here build on that. Inspectors first judge each
 * danger through confirmAccident; an opinion is then stored by addOpinion as a writ of type 5 that
 * points to its order through form.decisionId.
 */
import { ok, page, type ServiceTable } from '../../../service'
import { department } from '../../../world'
import { type Archive, type Danger, find, namesIn, type Writ } from './archive'

/** Where a danger of an order stands. */
export function stateOf({ refuse, rectifyMeasure }: Omit<Danger, 'id'>) {
  // The verdict comes first and is text, so "false" is a set value that means accepted, and any
  // other non-empty text means refused. Only without a verdict does the measure decide: with one
  // the danger is waiting, without one it is open.
  if (refuse) return refuse === 'false' ? 'accepted' : 'refused'
  return rectifyMeasure ? 'waiting' : 'open'
}
/** The mine has still to put it right. */
export const isOpen = (danger: Danger) => ['open', 'refused'].includes(stateOf(danger))

/**
 * Looks through the dangers of every writ and hands over the stored object itself, so whatever
 * answer changes on it is seen by the order at once.
 */
export const findDanger = ({ writs }: Archive, id: string, answer: (danger: Danger) => unknown) =>
  find(
    writs.flatMap(({ dangers }) => dangers),
    id,
    answer,
  )

/**
 * An order can have several opinions. They come in the order of archive.writs, with the one added
 * last in front.
 */
export const opinionsOn = ({ writs }: Archive, order: Writ) =>
  writs.filter(({ writType, form }) => writType === '5' && form.decisionId === order.id)

/** The current orders that inspectors have looked at again, or have still to. */
export const ordersWith = (archive: Archive, reviewed: boolean) =>
  archive.writs.filter(
    (writ) =>
      writ.writType === '2' &&
      writ.status > 0 &&
      !writ.record.groupId &&
      opinionsOn(archive, writ).length > 0 === reviewed,
  )

export function reviewOf(archive: Archive, order: Writ) {
  // Filters by the present state, so the lists move as verdicts and filings come in.
  // canBuildReexaminie needs a verdict on each danger, good or bad; a mine that files a refused
  // danger again clears its verdict and so turns it false until the next look.
  const inState = (state: string) => order.dangers.filter((danger) => stateOf(danger) === state)
  return {
    mineName: order.record.mineName,
    decisionId: order.id,
    decisionCode: order.code,
    decisionDate: order.createTime,
    rectificationPeriod: order.form.rectificationPeriod,
    checkOrgName: department.name,
    personList: order.record.planPersonList,
    endAccidentList: inState('accepted'),
    refuseAccidentList: inState('refused'),
    acceptAccidentList: inState('waiting'),
    pendingAccidentList: inState('open'),
    passRecord: inState('accepted'),
    refuseRecord: inState('refused'),
    canBuildReexaminie: order.dangers.every((danger) => danger.refuse),
    reexaminieAllDtos: opinionsOn(archive, order).map(({ id, code }) => ({ reexamineId: id, reexamineCode: code })),
  }
}

/** Stores what the inspectors found when they came back, and answers its id. */
export function addOpinion(archive: Archive, order: Writ, form: Writ['form'], more: Partial<Writ> = {}) {
  const id = archive.nextId()
  // more is spread last and can replace any field set here. The samples use this to give an
  // opinion an earlier createTime and a confirmTime.
  const opinion: Writ = {
    id,
    record: order.record,
    writType: '5',
    code: String(form.docNum),
    createTime: archive.now(),
    status: 1,
    form,
    dangers: [],
    ...more,
  }
  // Putting the opinion in front makes it the first that opinionsOn returns, which readers take as
  // the latest. The array is replaced, not changed, so a list taken out before does not contain
  // it.
  archive.writs = [opinion, ...archive.writs]
  // The next one gets another number.
  order.reviewCode = undefined
  return id
}

export const reviewServices = (archive: Archive): ServiceTable => ({
  'GET /vx-slen-c/slenReexamineInfo/getApprovalReexaminie': (call) =>
    page(
      call,
      ordersWith(archive, call.query('type') === 'true').map(({ id, code, createTime, record }) => ({
        id,
        handCode: code,
        createTime,
        mineName: record.mineName,
        nameList: namesIn(record),
      })),
    ),
  'GET /vx-slen-c/slenReexamineInfo/getInitReexaminie': ({ query }) =>
    find(archive.writs, query('decisionId'), (order) => {
      // The number is drawn once and kept on the order, so opening the form twice shows the same
      // one and uses up no second number. addOpinion clears it after the opinion is stored.
      order.reviewCode ??= archive.nextCode('5')
      return ok({ ...reviewOf(archive, order), docNum: order.reviewCode })
    }),
  'GET /vx-slen-c/slenReexamineInfo/getReexaminieCompleteInfo': ({ query }) =>
    find(archive.writs, query('handlingId'), (order) => {
      // An order without opinions still answers with its review, leaving number, opinion and time
      // undefined.
      const [last] = opinionsOn(archive, order)
      return ok({
        ...reviewOf(archive, order),
        docNum: last?.code,
        opinion: last?.form.opinion,
        createTime: last?.createTime,
      })
    }),
  'POST /vx-slen-c/slenReexamineInfo/submitSlenReexamineInfo': ({ body }) =>
    find(archive.writs, String(body.decisionId), (order) => ok(addOpinion(archive, order, body))),
  'POST /vx-slen-c/slenReexamineRecord/confirmAccident': ({ body }) =>
    findDanger(archive, String(body.accidentId), (danger) => {
      // The verdict is stored as it was sent, and stateOf reads it as text. The mine's measure is
      // left untouched.
      const { refuse, reexamineUser, remark } = body
      Object.assign(danger, { refuse, reexamineUser, reexamineTime: archive.now(), remark })
      return ok()
    }),
  'GET /vx-slen-c/slenReexamineInfo/getRectifyReportByID': ({ query }) => {
    // The id is that of a danger, not of an order. The order is looked up for its corporationName,
    // and items is narrowed to the one danger; an unknown id gives an empty list.
    const order = archive.writs.find(({ dangers }) => dangers.some(({ id }) => id === query('id')))
    const own = order?.dangers.filter(({ id }) => id === query('id')) ?? []
    return ok({
      items: own.map(({ accidentContent, rectifyMeasure, accomplishTime, accomplisherName }) => ({
        rectifyContent: accidentContent,
        rectifyMeasure,
        accomplishTime,
        accomplisherName,
      })),
      rectifyInfo: { rectifyCharger: order?.record.corporationName },
    })
  },
})
