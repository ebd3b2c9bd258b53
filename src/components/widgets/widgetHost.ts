import type { AxiosResponse } from 'axios'
import { type Component, computed, defineAsyncComponent, onScopeDispose, shallowRef, watch } from 'vue'
import { constantRepo } from '@/common/constant/constantRepo'
import { loadingHere } from '@/common/loadingHere'
import type { ResponseEnvelope } from '@/common/request/request'
import { given, succeeded } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { latestOnly } from '../latestOnly'
import { useFailure } from '../useFailure'
import { afterLoss } from './afterLoss'

/** The one input of every widget: the answers that its host has got so far, by request key. */
export type WidgetData = Record<string, unknown>

/** What a service answered under a key; nothing while there is no successful answer. */
export function answered<T>(resData: WidgetData, key: string): T | undefined {
  const response = resData[key] as AxiosResponse<ResponseEnvelope<T>> | undefined
  return given(response?.data)
}

/** Tells once why a service refused what a widget shows. */
export function useRefusals(resData: () => WidgetData, keys: string[]) {
  const told = new Set<unknown>()
  watch(
    resData,
    (data) => {
      for (const key of keys) {
        const body = (data[key] as AxiosResponse<ResponseEnvelope> | undefined)?.data
        if (!body || succeeded(body) || told.has(body)) continue
        told.add(body)
        toast.fail(body.msg || '请求失败')
      }
    },
    { immediate: true },
  )
}

/** The registered widgets of a group, in their order, each with its view. */
function widgetsOf(group: string) {
  return [...constantRepo.WIDGET.values()]
    .filter(({ groupCode }) => groupCode === group)
    .sort((a, b) => a.order - b.order)
    .map(({ code, name, component }) => ({ code, name, view: defineAsyncComponent(component) as Component }))
}

/** Loads all that a page of widgets shows, one request after another, and hands every arrival to every widget. */
export function useWidgetHost(group: string) {
  const resData = shallowRef<WidgetData>({})
  const ask = latestOnly()
  const tell = useFailure()
  let closeLoading = () => {}
  // Whoever has left must not wait for figures that he no longer sees.
  onScopeDispose(() => closeLoading(), true)

  async function load(requests: [key: string, send: () => Promise<unknown>][]) {
    const isLatest = ask()
    // Figures of the place shown before must not stand under the new one's name.
    resData.value = {}
    closeLoading()
    const close = loadingHere()
    closeLoading = close
    const show = (key: string, answer?: unknown) => {
      if (isLatest()) resData.value = { ...resData.value, [key]: answer }
    }
    try {
      for (const [key, send] of requests) {
        const take = async () => show(key, await send())
        await take().catch((error) => {
          console.error(error)
          tell(error)
          show(key)
          afterLoss(error, take, isLatest)
        })
        if (!isLatest()) return
      }
    } finally {
      close()
    }
  }

  return { widgets: widgetsOf(group), resData: computed(() => resData.value), load }
}
