import type { TaskState } from '../api'

interface TaskPage {
  title: string
  type: TaskState
  nothing: string
  /** The colour of the counts. */
  colour: string
  /** Whether an alarm entry of this title is over. */
  isOver: (title: string) => boolean
}

export const taskPages: TaskPage[] = [
  {
    title: '待办事项',
    type: '0',
    nothing: '暂无待办事项',
    colour: 'var(--danger)',
    isOver: (title) => title !== '正在报警',
  },
  { title: '已办事项', type: '2', nothing: '暂无已办事项', colour: 'var(--good)', isOver: () => true },
]
