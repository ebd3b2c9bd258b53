import { reactive, ref } from 'vue'
import { type Page, usePagedList } from '@/components/lists/pagedList'
import { answerOf, contentOf, rowsIn, type TanshuiAnswer } from '../answers'
import { type CentreMessage, type Id, type MessagePage, tanshuiApi } from '../api'
import { tanshuiRoutes } from '../routes'

const PAGE_SIZE = 10

async function messagesOf(call: TanshuiAnswer<MessagePage>): Promise<Page<CentreMessage>> {
  const page = await contentOf(call)
  return { rows: rowsIn(page?.records), total: page?.total }
}

export const useWarnings = () =>
  usePagedList<CentreMessage>((page) => messagesOf(tanshuiApi.getWarnMessage(page, PAGE_SIZE)))

const UNREAD = '0'
/** `readHere` are the messages that were read after the list had loaded. */
export const isUnread = ({ id, readMc }: CentreMessage, readHere?: ReadonlySet<Id>) =>
  String(readMc) === UNREAD && !readHere?.has(id)

export const readStates = [
  { code: '', name: '全部' },
  { code: UNREAD, name: '未读' },
  { code: '1', name: '已读' },
]

/** The messages in one of the states. What is read here is noted in `readHere`, and the list isn't loaded again. */
export function useMessages() {
  const readMc = ref('')
  const readHere = reactive(new Set<Id>())

  async function load(page: number): Promise<Page<CentreMessage>> {
    const shown = page > 1 && readMc.value === UNREAD ? source.list.rows : []
    const gone = shown.filter(({ id }) => readHere.has(id)).length
    if (!gone) return messagesOf(tanshuiApi.getNormalMessage(page, PAGE_SIZE, readMc.value))
    // What was read is gone from the service's list of unread messages, and the rest has moved up.
    const before = shown.length - gone
    const next = Math.floor(before / PAGE_SIZE) + 1
    const { rows, total } = await messagesOf(tanshuiApi.getNormalMessage(next, PAGE_SIZE, readMc.value))
    return { rows: rows.slice(before % PAGE_SIZE), total: total && Number(total) + gone }
  }
  const source = usePagedList(load)

  return {
    source,
    readMc,
    readHere,
    async markRead(message: CentreMessage) {
      if (!isUnread(message, readHere)) return
      await answerOf(tanshuiApi.putNormalMessageRead(message.id))
      readHere.add(message.id)
    },
  }
}

/** A message may name any address; only the module's own screens are opened. */
export const isOwnScreen = (address: unknown) => {
  const [path] = String(address ?? '').split('?')
  return tanshuiRoutes.some((route) => route.path === path)
}
