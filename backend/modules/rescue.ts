/*
 * Answers the requests about rescue teams, mining experts and emergency plans out of fixed tables
 * held in memory. Each handler reads the region with areaFor, narrows a table through teamsIn,
 * expertsIn or minesIn, and shapes the rows into the field names the client expects. The
 * authority's own id stands for the whole territory, any other id for one region. The summary and
 * the lists go through the same three filters, so a count on the summary agrees with the list
 * behind it. The tables are built once when the module loads, and no handler changes them.
 */
import { areaFor, type ModuleServices, ok, page, refuse, type Samples } from '../service'
import { nameOf } from '../staff'
import { areas, authority, codeOfNear, listedMines, type Mine, placeOf } from '../world'

/**
 * The area holds the id of one region, or the authority's id for a team that serves them all. The
 * kind must be a key of kinds, or the client gets no name for it.
 */
interface Team {
  id: number
  name: string
  kind: string
  area: string
  people: number
  grade?: string
  address?: string
}

const kinds: Record<string, string> = { DaDui: '救护大队', DuLiZhongDui: '独立中队', JianZhi: '兼职救护队' }
/**
 * The ids must stay unique and two digits long, because they are written into the telephone
 * numbers: 11 gives 0879-3211119. Where areas has no entry for a team's area, the list names all
 * areas joined together and the detail falls back to the city.
 */
const teams: Team[] = [
  {
    id: 11,
    name: '安川市矿山救护大队',
    kind: 'DaDui',
    area: authority.id,
    people: 126,
    grade: '一级',
    address: '安川市经济开发区云岭大道218号矿山应急救援基地',
  },
  { id: 12, name: '青石县矿山救护队', kind: 'DuLiZhongDui', area: '9001', people: 34, grade: '二级' },
  {
    id: 13,
    name: '河湾县矿山救护队',
    kind: 'DuLiZhongDui',
    area: '9002',
    people: 31,
    grade: '二级',
    address: '河湾县新源镇大塘村',
  },
  { id: 14, name: '红岩煤矿兼职救护队', kind: 'JianZhi', area: '9003', people: 12, address: '云台县红岩镇岩脚村' },
]
/**
 * The rows go out as they stand, so num reaches the client as a number in three rows and as text
 * in one, and the last row carries nulls.
 */
const equipment = [
  { equipName: '正压氧气呼吸器', num: 48, modelType: 'HYZ4', mainParameter: '额定防护时间4小时，氧气瓶压力20MPa' },
  { equipName: '矿山救护车', num: 6, modelType: 'NJ5057XJH', mainParameter: '乘员9人，带警灯和卫星通信' },
  { equipName: '高倍数泡沫灭火机', num: '2', modelType: 'BGP-400', mainParameter: '发泡量400m³/min，倍数500至800' },
  { equipName: '生命探测仪', num: 3, modelType: null, mainParameter: null },
]

/**
 * The codes used in knowledge must all appear here, since an expert's type is turned into a name
 * by this list. Its order is also the order of the types in the summary.
 */
const expertTypes = [
  { code: 'CK', name: '采矿' },
  { code: 'TF', name: '通风' },
  { code: 'WS', name: '瓦斯防治' },
  { code: 'FZS', name: '防治水' },
  { code: 'JD', name: '机电运输' },
  { code: 'YL', name: '医疗救护' },
]
const employers = ['云岭矿业大学', '安川煤业集团有限公司', '安川市人民医院', '云岭省煤田地质局']
/** What an expert knows, by his place in the list; the last one knows nearly everything. */
const knowledge = ['CK', 'CK,TF', 'WS,TF', 'FZS', 'JD', 'YL', 'CK,WS', 'FZS', 'YL', 'CK', 'JD', 'CK,TF,WS,FZS,JD']
/**
 * Employers and areas are dealt out in turn by the remainder, so a change in the length of either
 * list moves experts about. The cast holds as long as areas is not empty. Padding to eight digits
 * keeps the phone at eleven: place 11 gives 5200 + 187 = 5387, thus 13700005387.
 */
const experts = knowledge.map((codes, place) => ({
  name: nameOf(140 + place),
  types: codes.split(','),
  phone: `137${String(5200 + 17 * place).padStart(8, '0')}`,
  workPlace: employers[place % employers.length],
  area: areas[place % areas.length] as (typeof areas)[0],
}))

/** How many emergency plans a mine has, and whom it has bound to come. */
const plans: Record<string, { whole: number; special: number; team?: string }> = {
  '53910101': { whole: 1, special: 6, team: '青石县矿山救护队' },
  '53910102': { whole: 1, special: 4, team: '青石县矿山救护队' },
  '53910201': { whole: 1, special: 5, team: '河湾县矿山救护队' },
  '53910202': { whole: 0, special: 2, team: '河湾县矿山救护队' },
  '53910301': { whole: 1, special: 8, team: '安川市矿山救护大队、红岩煤矿兼职救护队' },
}
/**
 * A mine that plans does not list counts as having none and has no team, so callers need no check
 * of their own.
 */
const plansOf = ({ code }: Mine) => plans[codeOfNear(code)] ?? { whole: 0, special: 0 }

/**
 * The keys are the plan types a client may send. The first two are exact opposites, so together
 * they cover each mine once. The last two overlap, as a mine can have both sorts of plan.
 */
const fits: Record<string, (mine: Mine) => boolean> = {
  haveyuan: (mine) => plansOf(mine).whole + plansOf(mine).special > 0,
  noyuan: (mine) => !fits.haveyuan?.(mine),
  zongheyuan: (mine) => plansOf(mine).whole > 0,
  zhuanxiangyuan: (mine) => plansOf(mine).special > 0,
}

const planRow = (mine: Mine) => {
  // The default turns a missing team into null, which keeps the field present in the row.
  const { whole, special, team = null } = plansOf(mine)
  return {
    csMineName: mine.name,
    zongheyuanNum: whole,
    zhuanxiangyuanNum: String(special),
    haveEmergencyPlan: Number(whole + special > 0),
    teamName: team,
    orgCodeName: `${placeOf(mine)}应急管理局`,
  }
}

/** Who comes to the rescue in a region, and what its mines have planned for an emergency. */
const rescue: ModuleServices = (world) => {
  // An authority's id matches every team, while '9001' finds only the team filed under it, so the
  // brigade of the whole city does not show up in a single region. An empty kind lets all kinds
  // through.
  const teamsIn = (areaId: string, kind = '') =>
    teams.filter((team) => [team.area, authority.id].includes(areaId) && (!kind || team.kind === kind))
  // An expert who knows several of the wanted types is still returned once. An empty list of types
  // finds nobody.
  const expertsIn = (areaId: string, types: string[]) =>
    experts.filter(
      (expert) =>
        (areaId === authority.id || expert.area.id === areaId) && expert.types.some((type) => types.includes(type)),
    )
  // An empty or unknown plan type falls back to a test that passes every mine.
  const minesIn = (areaId: string, planType = '') => listedMines(world, areaId).filter(fits[planType] ?? (() => true))
  const sum = (mines: Mine[], kind: 'whole' | 'special') =>
    mines.reduce((total, mine) => total + plansOf(mine)[kind], 0)

  return {
    rescue_host: {
      'GET /rozuze3/center/Rescue/getExpertDictSimple': () =>
        ok([
          {
            dictCode: 'ExpertType',
            dictName: '专家类型',
            children: expertTypes.map(({ code, name }) => ({ dictCode: code, dictName: name, children: null })),
          },
        ]),

      'GET /rozuze3/center/Rescue/getCentMkyjRescueVo': (call) => {
        const area = areaFor(call)
        const mines = minesIn(area)
        // The parts need not add up to the totals. For the whole authority there are four teams,
        // of which one and two are broken out by kind, and the part-time team appears only in the
        // total. Likewise there are 12 experts, but the counts by type sum to 19, because some
        // know more than one. Types without an expert are dropped.
        return ok({
          rescueTeams: {
            all: { count: teamsIn(area).length },
            daDui: { count: teamsIn(area, 'DaDui').length },
            duLiZhongDui: { count: teamsIn(area, 'DuLiZhongDui').length },
          },
          emergencyPlan: {
            haveEmergencyPlanNum: minesIn(area, 'haveyuan').length,
            noHaveEmergencyPlanNum: minesIn(area, 'noyuan').length,
            centCountDto: [
              { name: '综合预案', count: sum(mines, 'whole') },
              { name: '专项预案', count: sum(mines, 'special') },
            ],
          },
          expertType: {
            expertNum: expertsIn(
              area,
              expertTypes.map(({ code }) => code),
            ).length,
            expertTypeNum: expertTypes
              .map(({ code, name }) => ({
                indexName: name,
                indexCode: code,
                indexNum: expertsIn(area, [code]).length,
              }))
              .filter(({ indexNum }) => indexNum),
          },
        })
      },

      'POST /rozuze3/center/Rescue/getCentMkyjRescueExpertInfoVoPage': (call) => {
        const { expertTypeCodes } = call.body as Record<string, unknown>
        // Anything but a list is refused here, since the next step maps over it.
        if (!Array.isArray(expertTypeCodes)) return refuse('专家类型格式不正确')
        return page(
          call,
          expertsIn(areaFor(call), expertTypeCodes.map(String)).map(({ name, types, phone, workPlace, area }) => ({
            expertName: name,
            expertType: types.map((type) => expertTypes.find(({ code }) => code === type)?.name),
            phoneNumber: phone,
            workPlace,
            qualityStandardLevel: `${authority.province}${authority.city}${area.text}`,
          })),
        )
      },

      'POST /rozuze3/center/Rescue/getCentMkyjRescueTeamsVo': (call) =>
        page(
          call,
          teamsIn(areaFor(call), call.body.formedTypeCode).map(({ id, name, kind, area }) => ({
            teamId: id,
            teamName: name,
            formedType: kinds[kind],
            serviceArea: areas.find((one) => one.id === area)?.text ?? areas.map(({ text }) => text).join('、'),
            principalTel: `0879-32${id}119`,
          })),
        ),

      'GET /rozuze3/center/Rescue/getCentMkyjRescueTeamsInfoVo': ({ query }) => {
        // The id is compared as text because the query delivers text.
        const team = teams.find(({ id }) => String(id) === query('teamId'))
        if (!team) return refuse('')
        // A part-time team gets null instead of the equipment list, which the other kinds share.
        return ok({
          teamName: team.name,
          formedType: kinds[team.kind],
          totalPerson: team.people,
          qualityStandardLevel: team.grade,
          principalName: nameOf(200 + team.id),
          principalMobile: `136${String(410_000 + team.id).padStart(8, '0')}`,
          principalTel: `0879-32${team.id}119`,
          address: team.address ?? '',
          administration: `${areas.find(({ id }) => id === team.area)?.text ?? authority.city}应急管理局`,
          updateTime: `${world.today().slice(0, 4)}-01-05`,
          centMkyjRescueEquipVos: team.kind === 'JianZhi' ? null : equipment,
        })
      },

      'POST /rozuze3/center/Rescue/getCentMkyjEmergencyPlanQuery': (call) => {
        const { csMineName = '', planTypeCode } = call.body
        // A request without a name gets the empty string, which every name includes, so only
        // region and plan type narrow the list.
        const mines = minesIn(areaFor(call), planTypeCode).filter(({ name }) => name.includes(csMineName))
        return page(call, mines.map(planRow))
      },
    },
  }
}

export default rescue

/**
 * Lists and objects among the parameters are written as JSON text, because a query can carry only
 * text.
 */
export const samples: Samples = {
  '/rescue/mineList': { query: { orgCode: authority.id, type: 'haveyuan' } },
  '/rescue/mineListResult': {
    query: { params: JSON.stringify({ csMineName: '煤矿', logicOrgId: authority.id, areaName: '', planTypeCode: '' }) },
  },
  '/rescue/specialist': {
    query: { orgCode: authority.id, index: '0', list: JSON.stringify(expertTypes.map(({ code }) => code)) },
  },
  '/rescue/specialistSearch': { query: { orgCode: authority.id } },
  '/rescue/specialistResult': { query: { orgCode: authority.id, type: 'CK' } },
  '/rescue/teamList': { query: { orgCode: authority.id, type: '' } },
  '/rescue/teamDetail': { query: { id: '11' } },
}
