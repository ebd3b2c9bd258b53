/*
 * Keeps each posted log among the world's visits, and gives EC accounts to the people whose phones
 * are asked for.
 */
import { type ModuleServices, ok } from '../service'
import { people } from '../world'

export const YYGL: ModuleServices = (world) => ({
  bsop_host: {
    'POST /vx-mp-log/mtc/savelog': ({ body }) => {
      world.visits.push(new URLSearchParams(body).toString())
      return ok()
    },

    'POST /vx-bsop-up/ecUsers/ecUserMapToApp': ({ body }) => {
      const phones = (body.userPhones ?? '').split(',')
      // The index counts through the whole list of people, so those at places 1, 4 and 7 are left
      // out even when asked for.
      const registered = people.filter(({ phone }, index) => phones.includes(phone) && index % 3 !== 1)
      return ok(
        registered.map(({ id, phone }) => ({
          Phone: phone,
          ECAccount: `ec-${id}`,
          ECPassword: `pw-${id}`,
          ECBindno: `80${id.slice(1)}`,
          Status: 1,
          isSelect: 0,
        })),
      )
    },
  },
})
