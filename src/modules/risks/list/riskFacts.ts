/*
 * Describes the details of a risk as data: titled sections, whose rows pair a label with the name
 * of a field in the answer. A row may add a function that writes the value, as the date of the
 * assessment does. A field name must match the answer letter for letter, or its row finds no
 * value.
 */
import { dayPart } from '@/common/utils/textOf'
import type { Part, Write } from '@/components/records/sheet'

/**
 * An empty day part gives dashes too, because `||` also replaces an empty text. The details and
 * the list rows of the dangers use this function as well.
 */
export const dayOrDashes: Write = (value) => dayPart(value) || '--'

/** A risk from top to bottom. */
export const riskSections: { title: string; parts: Part[] }[] = [
  {
    title: '风险基本信息',
    parts: [
      {
        rows: [
          ['风险点编码：', 'pointCode'],
          ['风险点名称：', 'pointName'],
          ['风险点类型：', 'pointTypeName'],
          ['区域分类：', 'pointProTypeName'],
          ['辨识对象编号：', 'devSerial'],
          ['辨识对象名称：', 'devName'],
        ],
      },
    ],
  },
  {
    title: '风险辨识评估',
    parts: [
      {
        rows: [
          ['风险描述：', 'checkStandard'],
          ['风险类型：', 'eventTypeName'],
          ['能量源：', 'energySource'],
          ['风险原因：', 'eventCause'],
          ['风险后果：', 'eventResult'],
          ['风险等级：', 'riskLevelName'],
          ['评估人员：', 'ratingUserName'],
          ['评估日期：', 'ratingUserDate', dayOrDashes],
          ['评估方法：', 'ratingMethod'],
        ],
      },
    ],
  },
  {
    title: '辨识管控',
    parts: [
      {
        rows: [
          ['管理级别：', 'contrLevelName'],
          ['管理对象：', 'contrObject'],
          ['执行标准：', 'exeStandards'],
          ['安全管理管控措施：', 'managerMeasures'],
          ['个体防护管控措施：', 'protectiveMeasures'],
          ['人员培训管控措施：', 'trainingMeasures'],
          ['应急管理处置管控措施：', 'emeMeasures'],
          ['工程技术管控措施：', 'engineeringMeasures'],
          ['责任人：', 'responsibleUserName'],
          ['责任部门：', 'responsibleDeptName'],
          ['主要监管人员：', 'regulatorUserName'],
          ['主要监管部门：', 'regulatorDept'],
          ['监管措施：', 'regulatorMeasures'],
        ],
      },
    ],
  },
]
