import { path } from '@/common/request/service'
import { get, type Id } from './calls'

/** A work face as searches offer it. */
export interface TunnelOption {
  key: Id
  value: string
}

export const workFaceCalls = {
  getTunneldesignGettunnels: () => get<TunnelOption[]>(path`/zizavizuv/api/tunneldesign/gettunnels`),
  /** Also the faces without an exploration. */
  getTunneldesignGetTunnelsAll: () => get<TunnelOption[]>(path`/zizavizuv/api/tunneldesign/getTunnelsAll`),
  getWorkFaceSelList: () => get<{ id: Id; workName: string }[]>(path`/zizavizuv/api/workFace/selList`),
}
