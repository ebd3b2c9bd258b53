/*
 * Turns the result of dayReportOf into a PDF, so its figures agree with the day report service.
 * Each inner list given to pdf is one page of text lines: a summary of attendance and mines, then
 * one page per visited mine with its counts and the problems found there.
 */
import { dayText } from '../../../clock'
import { pdf } from '../../../pdf'
import { refuse, type Samples, type ServiceTable } from '../../../service'
import { department } from '../../../world'
import { dayReportOf } from './dayReport'
import type { Office } from './office'
import { lastDayOut } from './signIns'

/** A group's day as a document: first the whole, then a page for each mine. */
export const services = (office: Office): ServiceTable => ({
  'GET /vx-slen-c/pdf/export': ({ query }) => {
    const day = query('signDate')
    const report = dayReportOf(office, day, query('deptId'))
    if (!report) return refuse('没有找到该小组')
    const { group, signInfoDto: people, checkMineInfoDtos: mines } = report
    // dayReportOf gives only the number of problems, so their texts are fetched here. It returns
    // the group object itself, which is why comparing by identity works.
    const found = office.found(day, day).filter((problem) => problem.group === group)
    return pdf([
      [
        '五人小组安全执法检查日报',
        `小组：${group.name}`,
        `日期：${day}`,
        `正常出勤 ${people.normal}，外出 ${people.goOut}，内部办公 ${people.inWork}，请假 ${people.takeLeave}`,
        `检查煤矿：${mines.map(({ mineName }) => mineName).join('、')}`,
      ],
      ...mines.map((mine) => [
        mine.mineName,
        `带班领导：${mine.signMineInfoDto.shiftLeader}`,
        `发现问题 ${mine.todayFindProblemCount}，复查问题 ${mine.todayReexamineProblemCount}，现存问题 ${mine.existingProblemsCount}`,
        ...found.filter((problem) => problem.mine.code === mine.mineCode).map(({ content }) => `· ${content}`),
      ]),
    ])
  },
})

export const samples: Samples = {
  '/slenc/daily/pdf': { query: { signDate: lastDayOut(dayText(Date.now())), deptId: department.id } },
}
