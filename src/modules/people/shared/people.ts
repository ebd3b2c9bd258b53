type Text = string | null
type Code = string | number | null

/** How a mine's people are doing, all together. */
export interface MinePeopleSummary {
  /** 0 sends, 1 doesn't. */
  transmissionState?: Code
  psPersonNum?: Code
  psLeaderNum?: Code
  /** Longer underground than allowed. */
  psOvertimeNum?: Code
}

/** One person; each service fills the fields that it knows. */
export interface PersonRecord {
  psPersonName?: Text
  /** The number of the card by which he is located. */
  psPersonCard?: Code
  /** 1 leads. */
  isLeader?: Code
  /** 1 too long underground, 2 calls for help, 3 in a restricted area. */
  psAlarmType?: Code
  psMineEntertime?: Text
  psMineOuttimeStr?: Text
  psAlarmStimeStr?: Text
  psAlarmEtimeStr?: Text

  psPersonPost?: Text
  psPersonDuty?: Text
  psPersonDept?: Text
  psClassName?: Text
  psAreaName?: Text
  psAreaEntertime?: Text
  psStationName?: Text
  psStationLocation?: Text
  psStationEntertime?: Text
  /** 0 unless he left the mine in another way than usual. */
  psIsLose?: Code

  psIdNumber?: Text
  psWorkPlace?: Text
  psPersonSex?: Text
  psPersonBirthday?: Text
  psPersonBlood?: Text
  psPersonEdu?: Text
  psPersonPhone?: Text
  psPersonAddr?: Text
  psPersonDutyname?: Text
  psPersonDutynum?: Text
  psPersonDutydate?: Text
}

/** A station that somebody has passed. */
export interface PersonTrackEntry {
  psStationEntertime?: Text
  psStationLocation?: Text
  psStationName?: Text
  psAreaName?: Text
}

export interface TrackAnswer {
  total?: Code
  psTResultTrackModel?: PersonTrackEntry[] | null
}

/** An area underground with the stations that locate people there. */
export interface PeopleArea {
  areaCode: string | number
  areaName?: Text
  stationList?: { stationCode: string | number; stationName?: Text }[] | null
}

export interface PeopleShift {
  psClassCode: string | number
  psClassName?: Text
}

/** What is told of somebody, title by title. */
export type Facts<Told> = [title: string, field: keyof Told][]

/** `blank` stands for what nobody has told; a 0 is told. */
export const factsOf = <Told extends object>(told: Told, facts: Facts<Told>, blank = '') =>
  facts.map(([title, field]): [string, string] => [title, String(told[field] ?? '').trim() || blank])

/** Whether he left in an unusual way. Only a 0 says that he did not. */
export const hasLeftOddly = ({ psIsLose }: PersonRecord) =>
  (psIsLose ?? '') !== '' && Number(psIsLose) === 0 ? '否' : '是'

/** Who somebody is; the two sides call his trade by different names. */
export const identityFacts = (tradeTitle: string): Facts<PersonRecord> => [
  ['姓名', 'psPersonName'],
  ['人员卡代码', 'psPersonCard'],
  ['身份证号码', 'psIdNumber'],
  ['岗位', 'psPersonPost'],
  ['所在区队班组/部门', 'psPersonDept'],
  [tradeTitle, 'psPersonDuty'],
  ['主要工作地点', 'psWorkPlace'],
  ['性别', 'psPersonSex'],
  ['出生日期', 'psPersonBirthday'],
  ['血型', 'psPersonBlood'],
  ['学历', 'psPersonEdu'],
  ['紧急联系电话', 'psPersonPhone'],
  ['家庭住址', 'psPersonAddr'],
  ['工种证件名称', 'psPersonDutyname'],
  ['工种证件编号', 'psPersonDutynum'],
  ['工种证件有效日期', 'psPersonDutydate'],
]
