import { appConfig } from '@/common/config/appConfig'
import { toast } from '@/common/toast'
import { dateFormat } from '@/common/utils/dateFormat'
import { saveToPhone } from '@/components/saveToPhone'
import { hasQualityLogin, NO_QUALITY_LOGIN, qualityLogin } from '@/modules/dataQuality/mine/module'
import { type AreaDay, askedOf } from './api'
import { hosts } from './module'

const REPORT = '/rozuze3/center/dataQuality/getCoalMineOrMaker'
const titles = { mine: '数据质量检测煤矿排名', maker: '数据质量检测厂家排名' }

/** Saves what a list ranks as a PDF on the phone. */
export function saveReport(ranked: keyof typeof titles, of: AreaDay) {
  if (!hasQualityLogin()) return toast.hint(NO_QUALITY_LOGIN)
  const host = appConfig.getHost(hosts.dataQuality)
  const query = new URLSearchParams({ ...askedOf(of), rank_type: ranked })
  const name = `${titles[ranked]}${dateFormat(Date.now(), 'yyyy-MM-dd hh:mm:ss')}.pdf`
  return saveToPhone(host ? `${host}${REPORT}?${query}` : '', name, qualityLogin())
}
