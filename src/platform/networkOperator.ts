import { native } from './shell'

/** A phone that doesn't know it never answers. */
const PATIENCE = 1000

/** The name of the phone's mobile operator; nothing where there is none, as on a tablet without a SIM card. */
export const networkOperatorName = () =>
  new Promise<string | undefined>((resolve) => {
    const ask = native('NetworkOperatorName.getNetworkOperatorName')
    if (!ask) return resolve(undefined)
    setTimeout(() => resolve(undefined), PATIENCE)
    ask((name: string) => resolve(name || undefined))
  })
