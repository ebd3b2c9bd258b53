import { ref, shallowRef, watch } from 'vue'
import { listOf } from '@/common/request/unwrap'
import { messageOf, toast } from '@/common/toast'
import type { Chip } from '@/components/ChipRow.vue'
import { latestOnly } from '@/components/latestOnly'
import { useMineCoal } from '@/modules/account/store'
import { mineAlarmCenterApi } from '../api'
import type { AlarmListKind, Choice, Days } from './lists'

/** The two rows of chips over a list, with what is chosen in them. */
export interface Chips {
  first: Chip[]
  second: Chip[]
  choice: Choice
  /** The names of the chips that the user has tapped. What is chosen by itself goes unnamed. */
  tapped: Choice
}
/** Chooses a chip of a row that has just loaded, by its code. */
type Choose = (row: Chip[]) => string

const all: Choose = () => ''
const nothing: Choice = { first: '', second: '' }

/** Loads the chips that narrow a list. Each time they have come or another one is tapped, the list has to show its alarms. */
export function useChips(
  props: { kind: AlarmListKind; days: Days; firstChoice?: string; kept?: Chips },
  showAlarms: () => void,
) {
  const { kind, kept, firstChoice } = props
  const { mineWorkPower } = useMineCoal()
  const chips = shallowRef<Chips>(kept ?? { first: [], second: [], choice: nothing, tapped: nothing })
  const set = (change: Partial<Chips>) => {
    chips.value = { ...chips.value, ...change }
  }
  const state = ref<'loading' | 'ready' | 'failed'>(kept ? 'ready' : 'loading')
  const failure = ref('')

  const rowOf = async (call: ReturnType<typeof mineAlarmCenterApi.AlarmRecordPreClass>) =>
    (await listOf(call, kind.failure)).map(({ code, name }) => ({ code: String(code ?? ''), name }))
  const hasSecond = kind.narrows !== 'transducerCode'
  const { AlarmRecordPreClass, viewAlarmRecordTransducer } = mineAlarmCenterApi
  const loadFirst = () => rowOf((hasSecond ? AlarmRecordPreClass : viewAlarmRecordTransducer)(kind.base(props.days)))
  const loadSecond = () =>
    rowOf(viewAlarmRecordTransducer({ ...kind.base(props.days), [kind.narrows]: chips.value.choice.first }))

  const ask = latestOnly()
  let retry = () => {}
  /** Without `chooseFirst` the first row stays as it is. */
  async function load(chooseFirst: Choose | undefined, chooseSecond: Choose) {
    const isLatest = ask()
    let hasFirst = !chooseFirst
    state.value = 'loading'
    try {
      if (chooseFirst) {
        const first = await loadFirst()
        if (!isLatest()) return
        const code = chooseFirst(first)
        const { choice, tapped } = chips.value
        set({ first, choice: { first: code, second: '' }, tapped: code === choice.first ? tapped : nothing })
        hasFirst = true
      }
      if (hasSecond) {
        const second = await loadSecond()
        if (!isLatest()) return
        set({ second, choice: { ...chips.value.choice, second: chooseSecond(second) } })
      }
      state.value = 'ready'
      showAlarms()
    } catch (error) {
      if (!isLatest()) return
      failure.value = messageOf(error)
      state.value = 'failed'
      // The former chips belong to other days or to another choice.
      set(hasFirst ? { second: [] } : { first: [], second: [] })
      retry = () => load(hasFirst ? undefined : chooseFirst, chooseSecond)
      toast.fail(error)
    }
  }

  /** For a user who handles alarms the first kind of them is chosen, for others all. */
  const usual: Choose = (row) => (mineWorkPower && kind.name !== 'handled' ? (row[1]?.code ?? '') : '')
  /** Keeps the choice. If its chip is gone, the list would be empty though other alarms wait. */
  const former: Choose = (row) => {
    const { first } = chips.value.choice
    return kind.name === 'handled' || row.some(({ code }) => code === first) ? first : usual(row)
  }
  if (!kept) load((row) => firstChoice || usual(row), usual)
  // On other days there may be other sensors: the second row begins anew.
  watch(
    () => props.days,
    () => load(former, all),
  )

  return {
    chips,
    state,
    failure,
    retry: () => retry(),
    hasSecond,
    pickFirst({ code, name }: Chip) {
      set({ choice: { first: code, second: '' }, tapped: { first: name, second: '' } })
      load(undefined, all)
    },
    pickSecond({ code, name }: Chip) {
      const { choice, tapped } = chips.value
      set({ choice: { ...choice, second: code }, tapped: { ...tapped, second: name } })
      showAlarms()
    },
  }
}
