import { path, service } from '@/common/request/service'
import { hosts } from './module'

const zov = service(hosts.zov)

interface Province {
  provCode: string
  citys?: { cityCode: string; countys?: { countyCode: string }[] | null }[] | null
}

/** The insurance record of the signed-in user: how far up his organisation stands, and the regions it covers. */
export interface ZovUserInfo {
  depth?: number
  onLineRegion?: Province[] | null
}

export const zovUserApi = {
  getUserInfo: () =>
    zov.get<ZovUserInfo>(path`/zarov-app/weChatAuthorize/getUserInfoNew`, undefined, {
      loadingMsg: '首页信息加载中...',
    }),
}
