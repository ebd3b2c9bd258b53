import { Activity, ArrowUpDown, Cog, Droplets, Fan, Workflow, Zap } from '@lucide/vue'
import type { Component } from 'vue'
import { textOf } from '@/common/utils/textOf'
import type { BusinessSystem } from '../api'
import BeltIcon from './BeltIcon.vue'

/** What the first flag of a business system stands for. */
const systems: Record<string, { label: string; icon: Component }> = {
  '99': { label: '综合自动化系统', icon: Workflow },
  '01': { label: '安全监测监控系统', icon: Activity },
  '02': { label: '瓦斯抽放系统', icon: Activity },
  '20': { label: '皮带监控系统', icon: BeltIcon },
  '21': { label: '通风机监控系统', icon: Fan },
  '22': { label: '井下水泵监控系统', icon: Droplets },
  '23': { label: '主井提升监控系统', icon: ArrowUpDown },
  '24': { label: '副井提升监控系统', icon: ArrowUpDown },
  '25': { label: '压风机监控系统', icon: Fan },
  '26': { label: '综采面监控系统', icon: Workflow },
  '27': { label: '洗煤厂集控系统', icon: Cog },
  '28': { label: '局部通风机监控系统', icon: Fan },
  '41': { label: '地面变电所', icon: Zap },
  '42': { label: '中央变电所', icon: Zap },
  '43': { label: '采区变电所', icon: Zap },
  '64': { label: '胶轮车辅助运输系统', icon: Activity },
  '65': { label: '无极绳绞车监控系统', icon: Cog },
  '66': { label: '计量称重系统', icon: Activity },
  '00': { label: '其它', icon: Cog },
}

/** Undefined for an unknown kind of system. A flag that comes as a number has lost the zero of "01". */
export const systemOf = ({ Flags }: BusinessSystem) => systems[textOf(Flags?.[0]).replace(/^\d$/, '0$&')]
