import type { ServiceTable } from '../../service'
import { done } from './answers'
import type { Site } from './plan'

const titles = ['停止掘进通知单', '探放水通知单', '允许掘进通知单']

/** What each notice tells the face to do, by its form code. */
const orders = [
  '自本通知单下达之时起停止掘进，撤出迎头无关人员，待探放水结束并验收合格后方可恢复掘进。',
  '请按批准的探放水设计组织施工，钻孔施工期间安排专人观察水情、有害气体，发现异常立即撤人并报告调度室。',
  '探放水钻孔已验收合格，允许按下列距离掘进；到达允许掘进位置前必须停止掘进，再次探放水。',
]

const cells = (tag: 'td' | 'th', texts: unknown[]) => texts.map((text) => `<${tag}>${text}</${tag}>`).join('')

/** As the forms are printed: with a style of their own, and wider than a phone. */
function noticeOf(formCode: number, { roadway, mileage, startTime, holes }: Site) {
  const rows = holes.map(({ name, azimuth, dip, designdepth, condepth }) => [
    name,
    azimuth,
    dip,
    designdepth,
    condepth ?? '',
    '',
  ])
  return `<html><head><style>
  h1 { font-size: 20px; text-align: center }
  table { width: 760px; border-collapse: collapse }
  th, td { padding: 8px; text-align: center; border: 1px solid #333 }
  th { background: #eef3f8 }
  .order { text-align: left; line-height: 1.8 }
</style></head><body>
<h1>${titles[formCode]}</h1>
<table>
  <tr><th>工作面</th><td colspan="2">${roadway.name}</td><th>探水位置</th><td colspan="2">${mileage}米</td></tr>
  <tr><th>下达时间</th><td colspan="2">${startTime}</td><th>施工单位</th><td colspan="2">探水一队</td></tr>
  <tr><td colspan="6" class="order" style="color: #c00">${orders[formCode]}</td></tr>
  <tr>${cells('th', ['孔号', '方位角(°)', '倾角(°)', '设计孔深(米)', '实际孔深(米)', '备注'])}</tr>
  ${rows.map((row) => `<tr>${cells('td', row)}</tr>`).join('\n  ')}
  <tr><th>签发人</th><td colspan="2">王大勇</td><th>接收人</th><td colspan="2">张建军</td></tr>
</table></body></html>`
}

/** Two of the notices are about an exploration's plan, the third one about itself. */
export const noticeServices = (accounts: Site[]): ServiceTable => ({
  'GET /zizavizuv/api/formTemplate/getContent': ({ query }) => {
    const formCode = Number(query('formCode'))
    const site = accounts.find(({ drainId }) => query('dataId') === (formCode === 2 ? drainId : `jh-${drainId}`))
    return done(site ? noticeOf(formCode, site) : '')
  },
})
