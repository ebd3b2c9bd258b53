/*
 * Registers the networking handlers under two host names. The first merges the tables of the
 * centre and the mine, so it answers the paths of both; the second answers just those of the mine.
 */
import type { ModuleServices, Samples } from '../../service'
import { authority } from '../../world'
import { centerNetworking } from './center'
import { mineTransport } from './mine'

/** Whether the mines' data arrive, as both sides read it. */
const networking: ModuleServices = (world) => ({
  network_data_host_java: { ...centerNetworking(world), ...mineTransport(world) },
  infoUploadMine_host_java: mineTransport(world),
})

export default networking

export const samples: Samples = {
  '/networkingInformation/list': { query: { status: '00', type: 'MKAQJKXT', orgCode: authority.id } },
  '/networkingInformation/ranking': { query: { type: 'MKAQJKXT' } },
}
