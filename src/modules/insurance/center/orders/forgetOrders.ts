import { useZarov } from '../store'

/** Whoever leaves the orders finds all of them the next time. */
export function forgetOrders() {
  const store = useZarov()
  store.SET_SERVER_SEARCH({})
  store.SET_REPORT_STATICS({})
}
