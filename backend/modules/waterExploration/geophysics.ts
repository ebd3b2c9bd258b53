/*
 * Answers with survey reports made up from the first sites of the accounts, one report for each
 * site. They are built once when the services are created, and both the list and the single report
 * read that same array.
 */
import { fileOf } from '../../files'
import type { ServiceTable } from '../../service'
import { done, pageOf, refuse } from './answers'
import type { Site } from './plan'

const COUNT = 20

const methods = [
  { methodChinese: '矿井瞬变电磁法', equipment: 'YCS200矿用瞬变电磁仪' },
  { methodChinese: '直流电法', equipment: 'YDZ(B)直流电法仪' },
  { methodChinese: '槽波地震法', equipment: '' },
]
/**
 * The second entry is used where the index modulo four is one, so reports 1, 5, 9, 13 and 17 are
 * abnormal.
 */
const findings = [
  { result: '正常', represent: '探测范围内未发现明显低阻异常区' },
  { result: '异常', represent: '前方45～70米偏左帮存在低阻异常区，应当以钻探验证' },
]

/** A face is surveyed before anybody drills there. */
const reportOf = ({ roadway, mileage, startTime, drainId }: Site, index: number) => ({
  id: `wt-${drainId}`,
  tunnelId: roadway.id,
  workName: roadway.name,
  status: index ? 'Uploaded' : 'NoUploaded',
  company: '云岭省煤田地质局物测队',
  position: index === 3 ? null : mileage,
  person: '高志远、杜鹏',
  workTime: startTime.slice(0, 10),
  detectionRange: 100,
  ...methods[index % methods.length],
  ...findings[Number(index % 4 === 1)],
  fileDtos: index === 4 ? null : [fileOf(`${roadway.name}${mileage}米物探报告.pdf`), fileOf('物探成果图.pdf')],
})

export function geophysicsServices(accounts: Site[]): ServiceTable {
  // The index also sets the odd cases: report 0 is not uploaded, report 3 has no position and
  // report 4 has null for its files. Fewer accounts give fewer reports.
  const reports = accounts.slice(0, COUNT).map(reportOf)
  return {
    'GET /zizavizuv/api/geophysicalReport': (call) => {
      // An empty filter matches every report.
      const isAsked = (field: string, value: unknown) => ['', String(value)].includes(call.query(field))
      return pageOf(
        call,
        reports.filter(({ tunnelId, result }) => isAsked('tunnelId', tunnelId) && isAsked('result', result)),
      )
    },
    'GET /zizavizuv/api/geophysicalReport/:id': ({ param }) => {
      const report = reports.find(({ id }) => id === param('id'))
      return report ? done(report) : refuse('没有找到该物探报告')
    },
  }
}
