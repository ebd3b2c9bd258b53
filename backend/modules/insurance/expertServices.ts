/*
 * Answers requests about experts: a list grouped by initial, the full record of one of them, head
 * counts, and the choices for select fields. It stores nothing; the record is counted for each
 * request from the shared orders and dangers, so a new order or comment shows in the next answer.
 * What ties them together is the expert's uuid, which orders hold as thirdCode and sights as
 * expert.
 */
import { byLetter } from '../../letters'
import { type Call, ok, refuse, type ServiceTable } from '../../service'
import { authority, serviceFirm } from '../../world'
import type { Danger } from './dangers'
import { type Expert, educations, professions, titles } from './experts'
import { CERTIFICATE, type FileStore } from './files'
import { type Order, ratingOf } from './orders'

/**
 * Both ends belong to the band, so 39 falls in the first and 40 in the second. Bands must not
 * overlap, or an expert would be counted twice.
 */
const bands: [name: string, from: number, to: number][] = [
  ['30岁-39岁', 30, 39],
  ['40岁-49岁', 40, 49],
  ['50岁以上', 50, 99],
]

/** The experts' files. What they did is counted from the orders and the dangers. */
export function expertServices(
  experts: Expert[],
  orders: Order[],
  dangers: Danger[],
  { addressOf }: FileStore,
): ServiceTable {
  // A filter that is empty lets everyone pass. Name and phone match on any part, the others on the
  // whole value.
  const selected = ({ query }: Call) => {
    // Splitting an empty string gives a list with one empty id, which no expert has; that is why
    // the filter tests infs for emptiness as well.
    const ids = query('infs').split(',')
    // Compared as text, because a query holds strings. The post state goes through Number first,
    // so that 1 and '1' both match a query of 1.
    const is = (field: string, value: unknown) => !query(field) || query(field) === String(value)
    return experts.filter(
      (expert) =>
        expert.expert_name.includes(query('name')) &&
        expert.phone.includes(query('phone')) &&
        is('state', Number(expert.postState)) &&
        is('edu', expert.edu) &&
        is('title', expert.title) &&
        (!query('infs') || ids.includes(expert.uuid)),
    )
  }

  function detailOf(call: Call, expert: Expert) {
    const served = orders.filter((order) => order.experts.some(({ thirdCode }) => thirdCode === expert.uuid))
    // Comments belong to the order, so each expert who served on it gets all of them.
    const comments = served.flatMap((order) => order.comments)
    const rating = ratingOf(served)
    // Place 0 in seen is the discovery and later places are confirmations, so the flag picks one
    // or the other. Visits are counted, not dangers: two confirmations of one danger count as 2.
    // The visit that resolved a danger is held apart and counted separately below.
    const seen = (isFirst: boolean) =>
      dangers.flatMap((danger) =>
        danger.seen.filter((sight, place) => sight.expert === expert.uuid && isFirst === !place),
      ).length
    // A rating of 4.5 is sent as 90, and no rating as null. Mines are counted as distinct objects,
    // so two orders at one mine give 1. Some counts go out as numbers and others as strings.
    return {
      uuid: expert.uuid,
      expertName: expert.expert_name,
      photosList: null,
      postState: expert.postState,
      sex: '男',
      age: expert.age,
      serviceArea: authority.city,
      expertServiceScore: rating ? String(20 * rating) : null,
      comparisonValue: '12%',
      commmentTimes: comments.length,
      serviceTimes: served.length,
      serviceMineCounts: new Set(served.flatMap((order) => order.mines)).size,
      newRiskCounts: seen(true),
      confirmRiskCounts: String(seen(false)),
      writeOffRiskCounts: dangers.filter(({ resolved }) => resolved?.expert === expert.uuid).length,
      expertPhone: expert.phone,
      wechatPhoneNum: null,
      expertEdu: expert.edu,
      expertTitle: expert.title,
      expertType: expert.type,
      expertSpecia: '矿压监测与支护设计',
      expertJob: serviceFirm.name,
      titlePhotos: [{ url: addressOf(call, CERTIFICATE), photoExplain: `${expert.title}证书` }],
      expertWorkExperience: [
        {
          workDateStart: '2015-07-01 00:00:00.0',
          workDateEnd: '9999-12-31 23:59:59.0',
          companyName: serviceFirm.name,
          department: '技术部',
          position: expert.title,
          workTasks: '煤矿现场检查与技术咨询',
        },
      ],
      comment: comments.map(({ serviceResult, serviceContent }) => ({ serviceResult, serviceContent })),
    }
  }

  // Each name gets a row, in the order of the list, even when its count is 0.
  const counted = (names: string[], fits: (expert: Expert, name: string) => boolean) =>
    names.map((expertItem) => ({
      expertItem,
      expertCount: experts.filter((expert) => fits(expert, expertItem)).length,
    }))

  return {
    'GET /zarov-app/infExpert/infExpertListOrderByInitial': (call) =>
      byLetter(selected(call), ({ expert_name }) => expert_name).map(({ title, list }) => ({
        title,
        list: list.map(({ uuid, expert_name, photoUrl, postState }) => ({ uuid, expert_name, photoUrl, postState })),
      })),
    'GET /zarov-app/infExpert/detail': (call) => {
      const expert = experts.find(({ uuid }) => uuid === call.query('uuid'))
      return expert ? ok(detailOf(call, expert)) : refuse('找不到该专家')
    },
    'GET /zarov-app/expertStatistics/getStatisticsData': () => ({
      expertEduList: counted(educations, ({ edu }, name) => edu === name),
      expertAgeList: bands.map(([expertItem, from, to]) => ({
        expertItem,
        expertCount: String(experts.filter(({ age }) => age >= from && age <= to).length),
      })),
      expertTypeList: counted(professions, ({ type }, name) => type === name),
      expertTitleList: counted(titles, ({ title }, name) => title === name),
    }),
    'GET /zarov-app/comZovDict/getSelectList': ({ query }) => {
      const lists: Record<string, string[]> = {
        expert_diagnose_type: professions,
        expert_edu: educations,
        expert_title: titles,
      }
      // Several types can be asked for at once, split by commas. An unknown one gets an empty list
      // instead of an error, and values count from 1 in the order of the list.
      const asked = query('strDictType').split(',')
      return Object.fromEntries(
        asked.map((type) => [type, (lists[type] ?? []).map((label, index) => ({ value: index + 1, label }))]),
      )
    },
  }
}
