/*
 * Puts the services of water exploration together into two tables, one for the application's host
 * and one for the map server's. The seams are made first, the accounts from them, and the
 * approvals and warnings after that; the same objects are then passed to all services that need
 * them. That sharing lets the counts of waiting work agree with what the single services answer.
 */
import { fileServices, reportServer } from '../../files'
import type { ModuleServices } from '../../service'
import { acceptanceServices } from './acceptances'
import { accountServices, accountsOf } from './accounts'
import { analysisServices } from './analyses'
import { done } from './answers'
import { approvalServices, createApprovals, userIdOf } from './approvals'
import { designServices } from './designs'
import { geophysicsServices } from './geophysics'
import { holeServices } from './holes'
import { ledgerServices } from './ledger'
import { mapServer, mapServices } from './map'
import { createMessages, createWarnings } from './messages'
import { noticeServices } from './notices'
import { seamsOf } from './plan'
import { planServices } from './plans'
import { tunnellingServices } from './tunnelling'
import { videoServices } from './videos'

/**
 * Nothing is built until this is called with a world, and each call makes approvals and warnings
 * of its own.
 */
const waterExploration: ModuleServices = (world) => {
  const seams = seamsOf(world)
  const accounts = accountsOf(world, seams)
  // There must be just one of these for each world: services begin approvals in it and others look
  // them up by id.
  const approvals = createApprovals(world)
  const warnings = createWarnings(world, accounts)

  // The tables are spread into one object, so if two held the same route, the later would replace
  // the earlier. In the counts, the number of acceptances is sent as text and the others as
  // numbers, and analysisNum adds transfers and notices together.
  return {
    tanshui_host: {
      ...mapServices(seams),
      ...accountServices(accounts, approvals),
      ...acceptanceServices(accounts, approvals),
      ...ledgerServices(accounts, world),
      ...approvalServices(approvals),
      ...planServices(world, accounts, approvals),
      ...fileServices,
      ...reportServer('探水台账报表', { type: '模板', drainId: '台账' }),
      ...analysisServices(world, accounts, approvals),
      ...tunnellingServices(world, accounts, approvals),
      ...designServices(world, accounts, approvals),
      ...noticeServices(accounts),
      ...createMessages(world, accounts, approvals),
      ...warnings.services,
      ...videoServices(world, accounts),
      ...geophysicsServices(accounts),
      ...holeServices(accounts, approvals, world),

      'GET /zizavizuv/api/approvalselect': ({ user }) =>
        done({
          designNum: approvals.waitingFor(user, 'design').length,
          planNum: approvals.waitingFor(user, 'plan').length,
          acceptanceNum: String(approvals.waitingFor(user, 'acceptance').length),
          excavationNum: approvals.waitingFor(user, 'tunnelling').length,
          analysisNum: approvals.waitingFor(user, 'transfer').length + approvals.waitingFor(user, 'notice').length,
          warnNum: warnings.count(),
        }),
      'GET /admin/user/info': ({ user }) => done({ userDTO: { id: userIdOf(user) } }),
    },
    geo_server_host: mapServer(seams),
  }
}
export default waterExploration
export { samples } from './samples'
