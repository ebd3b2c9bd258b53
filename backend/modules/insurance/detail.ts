/*
 * Carries an order from planning through review, begin, content and end to the comment of its
 * mine. The handlers change the order objects inside the array they are given, so other services
 * that hold the same array answer with the new state at once. Most handlers look the order up with
 * find, which runs review first, and then check the state and the user before they change
 * anything. The steps depend on each other: beginning needs 待服务, sending content needs 正在服务, and a
 * comment needs 服务完成. Dangers are just read here, to count what concerns each mine of an order.
 */
import { dayText } from '../../clock'
import { type Call, numbering, ok, refuse, type ServiceTable } from '../../service'
import { mines, type Person, serviceFirm, type World } from '../../world'
import { type Danger, dangersAt } from './dangers'
import type { FileStore } from './files'
import { rowOf } from './lists'
import { opinionServices } from './opinions'
import { insurers, isWorkOf, type Order, otherKinds, review, serviceKinds } from './orders'

/** How long, in milliseconds, the service reviews a planned order. */
const REVIEW = 1000

/**
 * One item of the list that a mine sends; addSerPlanComment takes the order from the first item
 * and folds the three scores into one.
 */
interface Comment {
  serviceId: string
  expertName: string
  corpName: string
  serviceAttitudeScore: number
  serviceQualityScore: number
  serviceContentScore: number
  serviceContent: string
}

/** An order from its planning to the comment of its mine. */
export function orderServices(
  orders: Order[],
  dangers: Danger[],
  { photoOf, upload }: FileStore,
  world: World,
): ServiceTable {
  const nextId = numbering(orders.length)
  // Copies, because the save handler moves a category from one list to the other, and the imported
  // lists are read elsewhere and must stay as they are.
  const kinds = [...serviceKinds]
  const otherOnes = [...otherKinds]

  // Accepts the uuid or the service code, as requests send either. The review comes before the
  // lookup so that callers check a state that is up to date.
  function find(id: string) {
    review(orders)
    return orders.find(({ uuid, serviceCode }) => [uuid, serviceCode].includes(id))
  }
  // An order takes one round of comments: as soon as it has any, every further one is refused,
  // also from another mine of the same order.
  const mayComment = (order: Order, user: Person) =>
    order.serviceState === '服务完成' && !order.comments.length && order.mines.some(({ code }) => code === user.org)

  // Worked out anew for each request, so a danger resolved meanwhile moves to another count.
  const risksOf = (order: Order) =>
    order.mines.map((mine) => ({ mineId: mine.code, mineName: mine.shortName, ...dangersAt(dangers, mine, order) }))

  // Photos, signature and comments are taken out of the plan because the answer carries them under
  // other names. The cast to Order makes those fields known to the compiler. editPlanPhotoCode
  // turns to 0 once a service text is stored. The codes mix numbers and strings, so a strict
  // comparison must take care which one it gets.
  function detailOf(order: Order, user: Person) {
    const { photos, signature, comments, ...plan } = rowOf(order) as ReturnType<typeof rowOf> & Order
    return {
      code: isWorkOf(order, user) ? 1 : 0,
      contentCode: mayComment(order, user) ? '1' : 0,
      editPlanPhotoCode: order.serviceText ? 0 : 1,
      servicePlan: {
        ...plan,
        establishOrgDate: `${order.establishOrgTime} 00:00:00`,
        establishOrgEndDate: `${order.establishOrgEndTime} 00:00:00`,
        servicePlanComments: comments,
      },
      mineRiskCountList: risksOf(order),
      serverPhotoList1: photos.map(({ url, photoExplain }) => ({ url, photoExplain })),
      serverPhotoList: photos,
      signPhotoList: signature ? [signature] : null,
    }
  }

  // Nothing is stored unless the kind is known, at least one mine is known, an expert is named and
  // the user belongs to the firm. Unknown mine codes are dropped: of two codes with one known, the
  // order keeps one mine.
  function add({ body, user }: Call) {
    const plan = body as unknown as Record<string, string> & {
      servicePlanThirds: { name: string; thirdCode: string }[]
      servicePlanMines: { orgCode: string }[]
    }
    const kind = kinds.find(({ typeCode }) => typeCode === plan.serviceTypeCode)
    // Filtering the shared list, instead of mapping the codes, keeps the very mine objects that
    // the counts compare by identity, and a code sent twice gives one mine.
    const served = mines.filter(({ code }) => plan.servicePlanMines.some(({ orgCode }) => orgCode === code))
    if (!kind || !served.length || !plan.servicePlanThirds.length || user.org !== serviceFirm.code) return { Code: '1' }
    const id = nextId()
    const [insurer] = insurers
    // Put in front, so that among orders with the same first day the newest is listed first, since
    // the list's sort is stable. The code joins kind, day and number: number 7 on 2026-03-05 ends
    // in 20260305007. reviewedAt is on the real clock, while the day comes from the world's clock.
    orders.unshift({
      uuid: `dd-${id}`,
      serviceCode: `${kind.typeCode}${dayText(world.now()).replaceAll('-', '')}${id.padStart(3, '0')}`,
      serviceType: kind.typeName,
      serviceTypeCode: kind.typeCode,
      serviceState: '待审核',
      establishOrgTime: plan.establishOrgTime ?? '',
      establishOrgEndTime: plan.establishOrgEndTime ?? '',
      insureOrgCode: insurer?.orgCode ?? '',
      insureOrgName: insurer?.orgName ?? '',
      servicePlace: plan.servicePlace ?? '',
      serviceContent: kind.typeIntroduce,
      serviceText: null,
      mines: served,
      experts: plan.servicePlanThirds.map(({ name, thirdCode }) => ({
        thirdCode,
        thirdPartyOrg: name,
        profession: 'null',
        checkFocus: 'null',
      })),
      photos: [],
      comments: [],
      reviewedAt: Date.now() + REVIEW,
    })
    return { Code: '0' }
  }

  return {
    ...opinionServices(orders),
    'POST /zarov-app/servicePlanPhoto/obsServiceUpload': upload,
    'GET /zarov-app/servicePlan/getServicePlanDetailById': ({ query, user }) => {
      const order = find(query('id'))
      return order ? ok(detailOf(order, user)) : refuse('找不到该订单')
    },
    'GET /zarov-app/servicePlan/getServiceContent': () => ({ existService: kinds, notexistService: otherOnes }),
    'POST /zarov-app/serviceList/save': ({ body }) => {
      const place = otherOnes.findIndex(({ dictCode }) => dictCode === body.serviceTypeCode)
      // The test for a negative place matters: splice(-1, 1) would take the last category when the
      // asked one isn't there.
      const [kind] = place < 0 ? [] : otherOnes.splice(place, 1)
      if (!kind) return refuse('该类别已存在')
      // From here on add finds this kind too, as it searches the same list.
      kinds.push({ typeCode: kind.dictCode, typeName: kind.dictName, typeIntroduce: body.typeIntroduce ?? '' })
      return ok()
    },
    'POST /zarov-app/servicePlan/addSaveServicePlan': add,
    'PUT /zarov-app/servicePlan/beginOrEndService': ({ query, user }) => {
      const order = find(query('id'))
      // Code 0 begins the service and any other value ends it. The order must be in the state
      // before, so a second begin finds 正在服务 instead of 待服务 and is refused.
      const [from, to] = query('code') === '0' ? (['待服务', '正在服务'] as const) : (['正在服务', '服务完成'] as const)
      if (!order || !isWorkOf(order, user) || order.serviceState !== from) return refuse('订单状态已改变')
      order.serviceState = to
      return ok()
    },
    'POST /zarov-app/servicePlanPhoto/editServiceContent': (call) => {
      // The whole call is kept because photoOf needs it to build addresses.
      const { query, user } = call
      const body = call.body as unknown as {
        uploadInfos: { url: string; photoExplain: string }[]
        expertCheckInfos?: { name: string; profession: string; checkFocus: string }[]
      }
      const order = find(query('serviceCode'))
      // Failure is told in the Success field here, not with refuse as in the neighbouring
      // handlers.
      if (!order || !isWorkOf(order, user) || order.serviceState !== '正在服务') return { Success: false }
      order.serviceText = query('serviceContent')
      order.signature = photoOf(call, query('signs'))
      // Sent content replaces what was there: while the service runs, a second request drops the
      // photos of the first.
      order.photos = body.uploadInfos.map(({ url, photoExplain }) => photoOf(call, url, photoExplain))
      for (const { name, profession, checkFocus } of body.expertCheckInfos ?? []) {
        // Matched by name, since add stores the expert's name as thirdPartyOrg. Names that aren't
        // on the order are skipped, and the first of two equal names gets the values.
        const expert = order.experts.find(({ thirdPartyOrg }) => thirdPartyOrg === name)
        if (expert) Object.assign(expert, { profession, checkFocus })
      }
      return { Success: true }
    },
    'GET /zarov-app/OnlineDiagnosis/getDiagnoseResult': () => ({ score: 82, grade: '2' }),

    'POST /zarov-app/serPlanComment/addSerPlanComment': ({ body, user }) => {
      const given = body as unknown as Comment[]
      // An empty list leads to an empty id and so to a refusal, which means an accepted comment
      // has at least one item and closes the order for mayComment.
      const order = find(given[0]?.serviceId ?? '')
      if (!order || !mayComment(order, user)) return refuse('该订单已评论')
      // Each result is the rounded mean of three scores: 5, 4 and 4 give 4.33 and so 4, while 5, 5
      // and 4 give 5.
      order.comments = given.map((comment) => ({
        corpName: comment.corpName,
        expertName: comment.expertName,
        serviceResult: Math.round(
          (comment.serviceAttitudeScore + comment.serviceQualityScore + comment.serviceContentScore) / 3,
        ),
        serviceContent: comment.serviceContent,
      }))
      return ok()
    },
  }
}
