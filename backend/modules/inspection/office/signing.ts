/*
 * Inspectors see their own sign-ins of today and add new ones. Both routes go through the office's
 * signIns, which sets the time and the group itself.
 */
import { ok, refuse, type Samples, type ServiceTable } from '../../../service'
import { mines } from '../../../world'
import type { Office } from './office'

/** An inspector's own sign-ins. */
export const services = (office: Office): ServiceTable => ({
  'GET /vx-slen-c/slenClockIn/getMyselfClockInfo': ({ user }) =>
    ok(
      office.signIns
        .on(office.world.today())
        .filter(({ inspector }) => inspector.id === user.id)
        .map(({ inspector, time, locationName }) => ({ userName: inspector.name, createTime: time, locationName })),
    ),

  'POST /vx-slen-c/slenClockIn/addSlenClockIn': ({ user, body }) => {
    const mine = mines.find(({ code }) => code === body.mineCode)
    if (!mine || !body.locationName) return refuse('签到信息不完整')
    // The form sends text, and 'false' would count as true if it weren't compared.
    const underground = body.hasDownWell === 'true'
    // The mine's name comes from the world, not from the form. The result is false for a user who
    // is in no group.
    const isStored = office.signIns.add(user, {
      locationName: body.locationName,
      mineCode: mine.code,
      mineName: mine.name,
      underground,
      ...(underground && { positioningCard: body.positioningCard, wellRoute: body.wellRoute }),
    })
    return isStored ? ok() : refuse('只有执法小组成员可以签到')
  },
})

const place = { lng: '102.71', lat: '25.62' }

export const samples: Samples = {
  '/slenc/signIn/map': { query: place },
  '/slenc/signIn/Add': { query: { ...place, locationName: '青石县宏远镇石湾村' } },
}
