import { anon, type ServiceTable } from '../../../service'

/** How many seconds each alarm of the day lasted. */
const LASTED = [35, 22]

/** The day's alarms at a mine, which answer some items of a record by themselves. */
export const alarmServices = (now: () => string): ServiceTable => ({
  'GET /Syn/SLENApi/LoadSlenItemQctualityList': ({ query }) => ({
    code: 200,
    data: query('itemIds')
      .split(',')
      .map((id) => ({
        id,
        question: `当日甲烷传感器报警 ${LASTED.length} 次，最长 ${Math.max(...LASTED)} 秒`,
      })),
  }),
  'GET /Syn/SLENApi/LoadHistoryAlarms': anon(() => ({
    code: 200,
    data: LASTED.map((seconds) => ({
      ss_transducer_type_name: '甲烷传感器',
      ss_alarm_stime: now(),
      ss_transducer_value: 1.06,
      ss_transducer_point: '1201 回风巷',
      ss_alarm_duration: seconds,
    })),
  })),
})
