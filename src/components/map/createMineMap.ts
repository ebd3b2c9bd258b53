import { settings } from '@/common/config/settings'
import { loadCode } from '@/common/router/route'
import type { MineMap } from './mineMap'

export async function createMineMap(container: HTMLElement): Promise<MineMap> {
  const { drawMap } = await loadCode<typeof import('./ownMap')>(() =>
    settings.mapKey ? import('./outsideMap') : import('./ownMap'),
  )
  return drawMap(container)
}
