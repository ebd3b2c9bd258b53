import { expect, it, vi } from 'vitest'
import { appConfig } from '@/common/config/appConfig'
import { applySettings } from '@/common/config/settings'
import { toast } from '@/common/toast'
import { saveToPhone } from '@/components/saveToPhone'
import { sampleSettings } from '../../../../backend/settings'
import { saveReport } from './saveReport'

vi.mock('@/components/saveToPhone')

it('asks for a report with the login of its service, and for none without one', () => {
  vi.useFakeTimers({ now: new Date(2025, 3, 3, 14, 5, 9) })
  vi.spyOn(appConfig, 'getHost').mockReturnValue('http://quality')
  const hint = vi.spyOn(toast, 'hint').mockReturnValue()
  const area = { logicOrgId: '9001', date: '2025-04-02' }
  const settings = sampleSettings('http://services', 'center')
  applySettings({ ...settings, dataQualityCredentials: '' })
  saveReport('maker', area)
  expect(hint).toHaveBeenCalledTimes(1)
  expect(saveToPhone).not.toHaveBeenCalled()

  applySettings({ ...settings, dataQualityCredentials: 'c2FtcGxl' })
  saveReport('maker', area)
  expect(saveToPhone).toHaveBeenCalledExactlyOnceWith(
    expect.stringMatching(/^http:\/\/quality\/.*logicOrgId=9001&date=2025-04-02&business=SS&rank_type=maker$/),
    '数据质量检测厂家排名2025-04-03 14:05:09.pdf',
    { Authorization: 'Basic c2FtcGxl' },
  )
})
