import { figureOf } from '@/common/utils/figureOf'
import { isTrue } from '@/common/utils/isTrue'
import { dayPart, textOf } from '@/common/utils/textOf'
import type { Employment, ExpertFile } from '../api'
import { figure, inUnit, type Line } from '../records/lines'

export const isInPost = ({ postState }: Pick<ExpertFile, 'postState'>) => isTrue(postState)

/** What an expert has done, counted. */
export const workSections: { title: string; lines: Line<ExpertFile>[] }[] = [
  {
    title: '事故预防服务',
    lines: [figure('服务次数', 'serviceTimes', inUnit('次')), figure('服务煤矿', 'serviceMineCounts', inUnit('座'))],
  },
  {
    title: '现场确认的隐患',
    lines: [
      figure('已识别的隐患', 'newRiskCounts', inUnit('个')),
      figure('确认仍然存在的隐患', 'confirmRiskCounts', inUnit('个')),
      figure('核销的隐患', 'writeOffRiskCounts', inUnit('个')),
    ],
  },
]

export const personLines: Line<ExpertFile>[] = [
  ['手机号：', 'expertPhone'],
  ['微信手机号：', 'wechatPhoneNum', '暂未绑定'],
  ['教育学历：', 'expertEdu', '无'],
  ['职称：', 'expertTitle', '无'],
  ['类型：', 'expertType', '无'],
  ['专业特长：', 'expertSpecia', '无'],
  ['目前所属机构：', 'expertJob', '无'],
]

export const employmentLines: Line<Employment>[] = [
  ['公司名称：', 'companyName'],
  ['部门：', 'department'],
  ['职位：', 'position'],
  ['主要工作内容：', 'workTasks'],
]

/** The service sends this date as the end of a job that still lasts. */
const FOREVER = '9999-12-31'
export const spanOf = ({ workDateStart, workDateEnd }: Employment) =>
  `${dayPart(workDateStart)} - ${dayPart(workDateEnd) === FOREVER ? '至今' : dayPart(workDateEnd)}`

/** The first photo's address stands after a comma, and may be followed by another one. */
export const portraitOf = ({ photosList }: ExpertFile) => textOf(photosList?.[0]).split(',')[1] ?? ''

export const scoreOf = ({ expertServiceScore }: ExpertFile) => figureOf(expertServiceScore)?.toFixed(2) ?? '--'
