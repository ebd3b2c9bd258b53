import { linkOf } from './transmission'
import { count, type Mine, type World } from './world'

export interface Camera {
  id: string
  name: string
  profession: string
  /** What kind of place it looks at, if anybody has entered it. */
  place: string | null
  placeName: string
  online: boolean
  /** The mobile network that reaches it directly. */
  operator: string
}

export const professions = [
  { code: 'CM', name: '采煤' },
  { code: 'JJ', name: '掘进' },
  { code: 'JD', name: '机电' },
  { code: 'YS', name: '运输' },
  { code: 'TF', name: '通风' },
  { code: 'DM', name: '地面' },
]

const places: [place: string | null, placeName: string, profession: string][] = [
  ['CMGZM', '采煤工作面', 'CM'],
  ['JJGZM', '掘进工作面', 'JJ'],
  ['ZYBDS', '中央变电所', 'JD'],
  ['SBF', '水泵房', 'JD'],
  ['DSSSJ', '带式输送机', 'YS'],
  ['ZJK', '主井口', 'DM'],
  ['ZTFJF', '主通风机房', 'TF'],
  ['DDS', '调度室', 'DM'],
  ['TSJF', '提升机房', 'YS'],
  [null, '其他地点', 'DM'],
]
const operators = ['CMCC', 'CUCC', 'CTCC', '']

/** Every camera of a mine: its home, its list and its authority all count these. */
export function camerasOf({ large }: Pick<World, 'large'>, mine: Mine): Camera[] {
  const link = linkOf(mine, 'MKTXJSXT')
  if (link === '02') return []
  return count(large ? 900 : 48, (index) => {
    const [place, placeName, profession] = places[index % places.length] as (typeof places)[number]
    return {
      id: `${mine.code}-C${index + 1}`,
      name: `${placeName}${Math.floor(index / places.length) + 1}号摄像仪`,
      profession,
      place,
      placeName,
      // Where the video has stopped, a few cameras still send.
      online: link === '00' ? index % 24 !== 7 : index % 8 === 0,
      operator: operators[index % operators.length] ?? '',
    }
  })
}
