import { settings } from '@/common/config/settings'
import type { MineMap } from './mineMap'

export async function createMineMap(container: HTMLElement): Promise<MineMap> {
  const { drawMap } = settings.mapKey ? await import('./outsideMap') : await import('./ownMap')
  return drawMap(container)
}
