import type { Part } from '@/components/records/sheet'
import { dayOrDashes } from '../list/riskFacts'
import { stateName } from './states'

/** A hidden danger from top to bottom. */
export const dangerSections: { title: string; parts: Part[] }[] = [
  {
    title: '基本信息',
    parts: [
      {
        rows: [
          ['隐患编号：', 'troubleCode'],
          ['隐患描述：', 'troubleContent'],
          ['隐患来源：', 'troubleSourceName'],
          ['隐患类型：', 'eventTypeName'],
          ['隐患等级：', 'customLevelName'],
          ['隐患状态：', 'status', stateName],
          ['排查人员：', 'reportUserName'],
          ['排查日期：', 'createDate', dayOrDashes],
          ['风险点名称：', 'pointName'],
          ['专业类型：', 'troubleTypeName'],
        ],
      },
    ],
  },
  {
    title: '隐患评级',
    parts: [
      {
        rows: [
          ['责任部门：', 'responsibilityDeptName'],
          ['审核时间：', 'validateDate', dayOrDashes],
          ['评级人：', 'responsibilityUserName'],
          ['评级时间：', 'ratingDate', dayOrDashes],
        ],
      },
    ],
  },
  {
    title: '隐患整改',
    parts: [
      {
        rows: [
          ['整改措施：', 'correctiveActions'],
          ['整改责任人：', 'rectUserName'],
          ['整改时间：', 'rectDate', dayOrDashes],
          ['整改期限：', 'rectificationPeriod'],
        ],
      },
    ],
  },
  {
    title: '隐患复查',
    parts: [
      {
        rows: [
          ['登记人：', 'reviewUserName'],
          ['登记时间：', 'reviewDate', dayOrDashes],
          ['复查结果：', 'resultsName'],
        ],
      },
    ],
  },
]
