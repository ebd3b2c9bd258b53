/*
 * Makes up the records that the mines have already told when the services start. Each mine gets a
 * common set; the first mine also gets its coal faces and headings, a set that fills the remaining
 * kinds and, in a large world, a long list of contractors. The sets are merged by kind and
 * flattened into one list, whose order decides the day on which each record was created. On the
 * way the picture counts turn into sample files, added to the files passed in. Fields ending in
 * Code mostly hold names here, which createRecords passes through coded before it stores them.
 */
import { type Accident, accidentsAt, typeNameOf } from '../../accidents'
import { daysBefore } from '../../clock'
import { conditionOf } from '../../conditions'
import { drivenBy, employeesOf, workfacesOf } from '../../underground'
import { type Mine, mines, people, type World } from '../../world'
import { countyOf } from '../insurance/regions'
import { nameOfCategory } from './dictionaries'
import { parents } from './enterprises'
import type { Files } from './files'

/** A picture that belongs to a record. */
export interface Attachment {
  /**
   * Compared exactly with the group that a reader asks for, so it must be spelt the same here and
   * in the request, like CONSTRUCT_UNIT.
   */
  attachmentCategoryGroup: string
  /**
   * Tells apart the documents within a group. Readers compare it as text, and without a category
   * in the request they get all those of the group.
   */
  attachmentCategory: string
  /**
   * Refers to a file kept by Files and doesn't hold the picture itself. A save is refused if files
   * doesn't have the id, and it is turned into text before the file is viewed.
   */
  uploadFileId: string | number
}

/** How many lie with a record in each category. */
type Pictures = [group: string, category: string, count: number][]
/**
 * The pictures entry only says how many files to make. sampleRecords takes it out before the rest
 * is stored, so it doesn't appear among the values that readers get. The other values are unknown
 * in type because numbers and texts are mixed freely, even for the same field in two records.
 */
interface Values extends Record<string, unknown> {
  pictures?: Pictures
}
/** A mine's records by kind, the oldest first. Fields with a code hold its name here. */
type Records = Record<string, Values[]>

/**
 * Chosen by position, so reordering mines moves the full set of records and the outdated region
 * code to other mines. Both are compared by identity later on.
 */
const [full, second] = mines

/**
 * Takes the first person with that duty at the mine. There may be none, so callers read the result
 * with a question mark, and the fields that depend on it stay undefined and count as not filled
 * in.
 */
const staffOf = (mine: Mine, duty: string) => people.find((person) => person.org === mine.code && person.duty === duty)

/** What authorities count the mines by; the first one tells more of it below. */
const classes = [
  {
    economy: '私营',
    parent: '县级监管',
    standard: 2,
    gas: '高瓦斯',
    water: '中等',
    dust: '无爆炸性',
    fire: '不易自燃',
  },
  {
    economy: '国有地方',
    parent: '市级监管',
    standard: '一级',
    gas: '低瓦斯',
    water: '简单',
    dust: '无爆炸性',
    fire: '不易自燃',
  },
  {
    economy: '私营',
    parent: '县级监管',
    standard: '三级',
    gas: '煤与瓦斯突出',
    water: '中等',
    dust: '有爆炸性',
    fire: '自燃',
  },
  {
    economy: '私营',
    parent: '县级监管',
    standard: '二级',
    gas: '低瓦斯',
    water: '简单',
    dust: '无爆炸性',
    fire: '不易自燃',
  },
  {
    economy: '国有重点',
    parent: '省级监管',
    standard: '一级',
    gas: '高瓦斯',
    water: '复杂',
    dust: '有爆炸性',
    fire: '容易自燃',
  },
]

/** What every mine has told. */
function common(mine: Mine): Records {
  // The position picks the class and the parent and keeps made-up numbers apart: place 2 puts 3071
  // + 34 = 3105 into the credit code. The mine must be the very object from mines, since indexOf
  // would give -1 for a copy and no class would be found.
  const place = mines.indexOf(mine)
  // One person fills both the legal and the main charge fields, so these agree with the people of
  // the world.
  const head = staffOf(mine, '矿长')
  const dispatcher = staffOf(mine, '调度员')
  // Wraps round when there are more mines than parents, so several mines may share one.
  const parent = parents[place % parents.length]
  // Producing decides between the two states of the mine. Underground is the largest shift, and
  // the total below ground is derived from it: 40 give 2 * 40 + 12 = 92.
  const { underground, producing } = conditionOf(mine)
  // There are five classes, so a sixth mine at place 5 would get the first one again.
  const known = classes[place % classes.length] as (typeof classes)[0]
  // Each kind has a list even where a mine has just one record, so that all kinds can be flattened
  // alike. The summary gives twelve of the fourteen fields that its kind lists and leaves out the
  // two on safety cost, which therefore show up as unfilled. For the first mine the short disaster
  // record here is replaced by the longer one from more.
  return {
    coalCorpBasic: [
      {
        csUniformSocialCreditCode: `9153${countyOf(mine)?.countyCode}MA6K${3071 + 17 * place}X`,
        csMineName: mine.name,
        csMineAddr: mine.address,
        csCoalClassCode: '井工煤矿',
        csMineTypeCode: '生产矿井',
        csEconomicTypeCode: known.economy,
        csParentCode: parent?.csOrgCode,
        csParentName: parent?.csEnterpriseName,
        csAffiliateGroupCode: '安川煤业集团',
        // The county got a new code since.
        ...(mine === second
          ? { csRegionId: '532221', csRegionName: '青石县' }
          : { csRegionId: countyOf(mine)?.countyCode }),
        csMonitorAgencyCode: '云岭局安川监察执法处',
        csMineRelationTypeCode: known.parent,
        csXkzStatusCode: '有效',
        csLegalName: head?.name,
        csLegalTel: head?.phone,
        csMainChargeName: head?.name,
        csMainChargePost: '矿长',
        csMainChargePhone: head?.phone,
        csDispatchTel: `0871-665011${place}`,
        csFaxTel: `0871-665012${place}`,
        csDispatchDirector: dispatcher?.name,
        csDispatchDirectorTel: dispatcher?.phone,
      },
    ],
    coalSummaryInfo: [
      {
        csStandardLevelCode: known.standard,
        csMineStateCode: producing ? '正常生产' : '停产',
        csReconstructionFlag: '0',
        csRestructureFlag: 0,
        csStopProdFlag: '0',
        csClosePlanFlag: '0',
        csDesignOutput: 45,
        csProvedOutput: '45',
        csOutputLastYear: 41.6,
        csBuildTime: '1987-03-01',
        csProductDate: '1990-10-18',
        csMineClassCode: '中型',
      },
    ],
    coalDisasterInfo: [
      {
        csGasLevelCode: known.gas,
        csHydrologyTypeCode: known.water,
        csExplosiveLevelCode: known.dust,
        csPyrophorisityLevelCode: known.fire,
      },
    ],
    coalWorkPerson: [
      {
        csTotalNum: employeesOf(mine),
        csUnderNum: String(2 * underground + 12),
        csClassMaxNum: underground,
        csWorkSchedule: '三班作业：早班 7:00，午班 15:00，晚班 23:00',
      },
    ],
  }
}

/** Coal faces and headings are those that every other service speaks of. */
function faces(world: World, mine: Mine): Records {
  // Read from the shared workfaces and not made up here, so codes, names and lengths agree with
  // what other services tell.
  const all = workfacesOf(world, mine)
  // Rounded to whole units and capped at the length, so what remains of a face can't fall below
  // zero. With a length of 900, progress of 640.6 gives 641 and leaves 259, while 912.4 gives 900
  // and leaves nothing.
  const driven = (face: (typeof all)[0]) => Math.min(face.length, Math.round(drivenBy(face, world.today())))
  // What faces and headings have in common. The heading flag picks the kind of support, and the
  // planned start lies ten days before the actual one, so work begun on the 25th was planned for
  // the 15th.
  const shared = (face: (typeof all)[0]) => ({
    csWorkFaceCode: face.code,
    csWorkFaceName: face.name,
    csSeamName: '3号煤层',
    csMineTunnelsupportstyleCode: face.heading ? '锚网索' : '液压支架',
    csPlanMineTime: `${daysBefore(face.begun, 10)} 08:00:00`,
    csActualMineTime: `${face.begun} 08:00:00`,
  })
  // The heading flag divides the workfaces, so each lands in exactly one of the two lists, and
  // either list may be empty. A face reports the length that remains, a heading the length already
  // driven. Monthly output is thirty days' output divided by 10,000, as a text with two decimals:
  // a daily 500 gives 1.50.
  return {
    coalReturnWorkFace: all
      .filter(({ heading }) => !heading)
      .map((face) => ({
        ...shared(face),
        csMineGatherstyleCode: '综采一次采全高',
        csMineVentilatestyleCode: 'U型',
        csWorkFaceLength: 180,
        csMineHeight: '2.8',
        csRemainMineLength: face.length - driven(face),
        csMonthOutput: ((30 * face.output) / 10_000).toFixed(2),
      })),
    coalDriveWorkFace: all
      .filter(({ heading }) => heading)
      .map((face) => ({
        ...shared(face),
        csMineDrivestyleCode: '综掘',
        csDesignLength: face.length,
        csDriveLength: driven(face),
        csSeamThickness: '2.8',
        csSeamInclination: 8,
        csFanPower: '2×30',
        csBlowingRate: 420,
        csRflithologyText: '顶板为砂质泥岩，底板为泥岩',
        csRoadwaySection: '矩形，4.5m×3.0m',
      })),
  }
}

/**
 * A negative number looks ahead: in 2030, an ago of 2 gives 2028 and -3 gives 2033. Certificates
 * get their expiry this way, so they stay valid whatever day the world starts on. The text must
 * begin with a year of four digits.
 */
const yearOf = (today: string, ago: number) => Number(today.slice(0, 4)) - ago

/** What only the sample mine with something everywhere has told besides. */
const more = (today: string, last?: Accident): Records => ({
  coalProdMethod: [
    {
      csDigTypeCode: '井工开采',
      csDevelopTypeCode: '斜井',
      csVentilationMehtodCode: '中央并列式',
      csTransmitTypeCode: '带式输送机',
      csPowerTypeCode: '双回路',
    },
  ],
  coalIkedaInfo: [
    {
      csIkedaRange: '东以F1断层为界，西至石湾河保护煤柱，南北以采矿许可证批准边界为界。',
      csMineArea: '4.86',
      csIkedaAreaPoint:
        '1. X=2835120.35，Y=35470210.12\n2. X=2835120.35，Y=35472650.40\n3. X=2833128.77，Y=35472650.40\n4. X=2833128.77，Y=35470210.12',
      csAdjacentMine: '北邻金河煤矿，其余方向无生产矿井。',
      csGeologicalProfile: '单斜构造，倾角平缓，井田内发育落差大于5米的断层2条。',
      csApprovedDepth: 600,
      csHisMaxmineDepth: '415',
      csCurrentMaxmineDepth: 415,
      csAllowMineElevation: '+1650～+1200',
      csLowestLevel: 1385,
      csLowestCoalElevation: '1392.5',
      csLowestHeadElevation: 1385,
      csInwellNum: 1,
      csReturnwellNum: '1',
      csShaftNum: 2,
      // Summed up by the service for its readers.
      csGeologicalReserves: 2180,
      csCanReserves: '1465.5',
      csCoalSeam: '3号、15号煤层',
      csMajorCoalType: '无烟煤',
    },
  ],
  coalSeam: [
    {
      csSeamName: '15号',
      csMajorCoalType: '无烟煤',
      csGeologicalReserves: '860',
      csRecoverableReserves: 575.5,
      csAverageThickness: 1.9,
      csMaximumThickness: '2.4',
      csOverlaySeamDistance: 62,
      csAverageSeamInclination: 9,
    },
    {
      csSeamName: '3号',
      csMajorCoalType: '无烟煤',
      csGeologicalReserves: 1320,
      csRecoverableReserves: '890',
      csAverageThickness: '2.8',
      csMaximumThickness: 3.3,
      csUnderlySeamDistance: 62,
      csAverageSeamInclination: '8',
    },
  ],
  coalWellbore: [
    {
      csWellboreName: '回风斜井',
      csWellboreCode: 'HY02',
      csWellLongitude: '102.7135',
      csWellLatitude: 25.6224,
      csWellElevation: 1806.5,
      csDepth: '720',
      csSectionArea: 11.2,
      csDip: 25,
      csMineTunnelsupportstyleCode: '砌碹',
    },
    {
      csWellboreName: '主斜井',
      csWellboreCode: 'HY01',
      csWellLongitude: 102.71,
      csWellLatitude: '25.62',
      csWellElevation: '1798.2',
      csDepth: 985,
      csSectionArea: '13.6',
      csDip: '22',
      csMineTunnelsupportstyleCode: '锚网索',
    },
  ],
  coalMineLayout: [
    {
      csProductionHplaneNum: 1,
      csRecoverLevel: '1385',
      csProductionMiningAreaNum: 1,
      csCoalMineTotal: 3,
      csCoalMineFill: 0,
      csCoalMineFull: '3',
      csCoalMineNormal: 0,
      csCoalMineBlast: 0,
      csDriveMineTotal: '3',
      csDriveMineComp: 3,
      csDriveMineGunner: '0',
      csDriveMineArtillery: 0,
    },
  ],
  coalDisasterInfo: [
    {
      csGeohazardTypeCode: '瓦斯,水害,顶板',
      csGasLevelCode: '高瓦斯',
      csGasAbs: 12.4,
      csGasCom: '14.86',
      csTotalInairAmount: 5260,
      csTotalReturnAirAmount: '5410',
      csTotalNeedAirAmount: 4850,
      csPyrophorisityLevelCode: '不易自燃',
      csExplosiveLevelCode: '无爆炸性',
      csExplosivenessIndex: '8.6',
      csGeologyTypeCode: '复杂',
      csRflithologyText: '顶板为砂质泥岩，底板为泥岩，遇水易膨胀。',
      csRockburstCode: '无',
      csRiskAssessment: '无冲击危险',
      csRockburstThreat: '不受威胁',
      csHydrologyTypeCode: '中等',
      csFloodTypeCode: '老空水,顶板水',
      csHighestWaterLevel: '1742.3',
      csDisplacementMax: 360,
      csWaterinrushMax: '185',
      csWaterinrushNormal: 92,
      csWaterSumpCapacity: 1600,
      csDrainPipeDiameter: '200',
      csLastAccidentDate: last?.time,
      csLastAccidentTypeCode: last && typeNameOf(last).replace('事故', ''),
      csLastAccidentDeath: last && String(last.deaths),
      csHismaxAccidentDate: '1998-11-06 03:40:00',
      csHismaxAccidentTypeCode: '瓦斯窒息',
      csHismaxAccidentDeath: 2,
    },
  ],
  coalConstructUnit: [
    {
      csConstructUnitName: '云岭矿山建设工程有限公司',
      csQualifcertNum: 'D253018842',
      csQualifcertLevel: '矿山工程施工总承包贰级',
      csSafeliceNum: '（云）JZ安许证字〔2021〕010366',
      csSafeliceExpiradate: `${yearOf(today, -1)}-06-30 23:59:59`,
      pictures: [
        ['CONSTRUCT_UNIT', '1', 1],
        ['CONSTRUCT_UNIT', '2', 3],
      ],
    },
    { csConstructUnitName: '安川井巷工程队', csQualifcertLevel: '叁级' },
  ],
  coalSupervisionUnit: [
    {
      csSupervisionUnitName: '安川诚信工程监理有限公司',
      csQualifcertNum: 'E253007719',
      csQualifcertLevel: '矿山工程监理乙级',
      csQualifcertExpiradate: `${yearOf(today, -2)}-04-15 00:00:00`,
      pictures: [['SUPERVISION_UNIT', '2', 1]],
    },
  ],
  coalCustodyUnit: [
    {
      csContractHostFlag: 1,
      csQualifcertNum: '（云）MK安许证字〔2022〕0087',
      csQualifcertDate: `${yearOf(today, -1)}-09-20 00:00:00`,
      csCustodyGroup: '安川煤业集团',
      pictures: [['LICENSE_TYPE', '3', 1]],
    },
  ],
  coalEmergencyTeam: [
    { csEmergencyName: '安川市矿山救护大队', csEmergencyDistance: '46公里' },
    { csEmergencyName: '青石县矿山救护队', csEmergencyDistance: '12公里，约20分钟' },
  ],
  coalDrawing: [
    { csDrawingSummary: '主井', csDrawingTypeCode: '采掘工程平面图', pictures: [['PAPER_TYPE', '1', 2]] },
    { csDrawingSummary: '全矿井通风系统', csDrawingTypeCode: '通风系统图', pictures: [['PAPER_TYPE', '2', 1]] },
    { csDrawingTypeCode: '避灾路线图' },
  ],
  coalSubsystem: [
    {
      csSubsystemName: '安全监控系统',
      csSubsystemTypeCode: '安全监控',
      csSubsystemModel: 'KJ-1',
      csSubsystemManufacturer: '云岭矿用仪器厂',
    },
    { csSubsystemName: '人员位置监测系统', csSubsystemTypeCode: '人员定位', csSubsystemModel: 'KJ-2' },
  ],
  coalLicense: [
    {
      csLicenseTypeCode: '营业执照',
      csLicenseCode: '915309210771MA6K',
      csAwardMechanism: '青石县市场监督管理局',
      csAwardDate: '2016-05-09 00:00:00',
      csEffectiveDate: '2016-05-09 00:00:00',
      pictures: [['LICENSE_TYPE', '1', 1]],
    },
    {
      csLicenseTypeCode: '采矿许可证',
      csLicenseCode: 'C5300002011051120112233',
      csAwardMechanism: '云岭省自然资源厅',
      csAwardDate: '2019-08-01 00:00:00',
      csEffectiveDate: '2019-08-01 00:00:00',
      csFailureDate: `${yearOf(today, -3)}-08-01 00:00:00`,
      pictures: [['LICENSE_TYPE', '2', 2]],
    },
    {
      csLicenseTypeCode: '安全生产许可证',
      csLicenseCode: '（云）MK安许证字〔2023〕0112',
      csAwardMechanism: '云岭省应急管理厅',
      csAwardDate: `${yearOf(today, 2)}-01-10 00:00:00`,
      csEffectiveDate: `${yearOf(today, 2)}-01-15 00:00:00`,
      csFailureDate: `${yearOf(today, -1)}-01-14 23:59:59`,
      pictures: [['LICENSE_TYPE', '3', 1]],
    },
  ],
  coalReturnWorkFacePro: [3, 1, 2].map((ago) => ({
    csReportingYear: ago === 1 ? yearOf(today, ago) : String(yearOf(today, ago)),
    csRecoveryPercentage: 95 + ago / 2,
    csAutomaticMiningNumbers: 0,
    csAutomaticMiningProduction: 0,
    csFullyMechanizedNumbers: '2',
    csFullyMechanizedProduction: 41.6 - ago,
    csCommonMiningNumbers: 0,
    csCommonMiningProduction: 0,
    csGunsTakenNumbers: 0,
    csGunsTakenProduction: 0,
    csMechanicalProductionRate: '100',
    csMachineAdoptRate: 0,
  })),
  coalDriveWorkFacePro: [2, 1].map((ago) => ({
    csReportingYear: String(yearOf(today, ago)),
    csAutomaticLoadingFootage: 0,
    csMachineLoadingFootage: 3260 - 150 * ago,
    csNonMachineLoadingFootage: '0',
    csAutomaticDrivingFootage: 0,
    csComplexDrivingNumber: 3,
    csComplexDrivingFootage: String(3260 - 150 * ago),
    csBlastingDrivingNumber: 0,
    csBlastingDrivingFootage: 0,
  })),
})

/** More of them than a mine with a single contractor, each with all its certificates. */
const manyContractors: Records = {
  coalConstructUnit: Array.from({ length: 30 }, (_, index) => ({
    csConstructUnitName: `井巷工程第${index + 1}项目部`,
    csQualifcertLevel: '叁级',
    pictures: ['1', '2', '3', '4'].map((category): Pictures[0] => ['CONSTRUCT_UNIT', category, 1]),
  })),
}

/**
 * Makes a separate sample file for each picture, so a count of 3 leads to three calls of addSample
 * and three attachments in the same category. Each call changes files, so running this twice for a
 * record would leave additional files behind. The file is named after its category, and the owner
 * is the name of the mine.
 */
const attach = (files: Files, pictures: Pictures, owner: string): Attachment[] =>
  pictures.flatMap(([attachmentCategoryGroup, attachmentCategory, count]) =>
    Array.from({ length: count }, () => ({
      attachmentCategoryGroup,
      attachmentCategory,
      uploadFileId: files.addSample(nameOfCategory(attachmentCategoryGroup, attachmentCategory) ?? '', owner),
    })),
  )

/**
 * A record before it has an id. createRecords adds the id and codes the values, and from then on
 * treats it like a record that a mine has saved.
 */
export interface SampleRecord {
  /**
   * Must equal the name of an entry in kinds, because rows are looked up by it; a misspelt one
   * would be stored but not found by any page or view.
   */
  kind: string
  /**
   * The code of the mine, which save and the lookups compare with the org of the user.
   */
  org: string
  values: Record<string, unknown>
  /**
   * An empty list where the record has no pictures.
   */
  attachments: Attachment[]
  created: string
  /**
   * The same as created until the first change. The latest one in a section is reported as the
   * time of its data.
   */
  updated: string
}

/** The oldest first. */
export function sampleRecords(world: World, files: Files): SampleRecord[] {
  // Read once and passed on, so that the days of creation and the years in the certificates start
  // from the same day.
  const today = world.today()
  const all = mines.flatMap((mine) => {
    // A later set replaces the whole list of a kind and doesn't add to it. So the first mine has
    // the disaster record from more, and in a large world the thirty contractors instead of the
    // two. Spreading false adds nothing, which leaves the other mines with the common set. If the
    // mine has no accident, more gets undefined and the fields of the last accident stay unset.
    const records = {
      ...common(mine),
      ...(mine === full && {
        ...faces(world, mine),
        ...more(today, accidentsAt(world, [mine])[0]),
        ...(world.large && manyContractors),
      }),
    }
    // Keeps the order within each list, which the days of creation depend on, and remembers the
    // mine and kind that would otherwise be lost in flattening.
    return Object.entries(records).flatMap(([kind, list]) => list.map((record) => ({ mine, kind, record })))
  })
  // Separates the pictures from the values; a record without any gets an empty list, for which
  // attach makes no files.
  return all.map(({ mine, kind, record: { pictures = [], ...values } }, index) => {
    // Each record gets a day of its own: of 40 records the first was created 40 days ago and the
    // last yesterday. Since createRecords reverses the list, the last entry of a kind is shown
    // first, so seam 3 comes before seam 15.
    const created = `${daysBefore(today, all.length - index)} 09:30:00`
    // The file ids are made here, in the order of the list, and the name of the mine goes along as
    // the owner of the pictures.
    return { kind, org: mine.code, values, attachments: attach(files, pictures, mine.name), created, updated: created }
  })
}
