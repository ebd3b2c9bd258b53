/*
 * Offers the address book as a named service: a tree with contacts, or contacts alone.
 */
import { type ModuleServices, ok, refuse } from '../../service'
import { createStaff } from './staff'

export const ADDRESS_BOOK: ModuleServices = (world) => {
  // Shared by both calls below.
  const staff = createStaff(world.staffSize)
  return {
    address_book_host: {
      'GET /demo/phonebook/getPhoneBookTree': ({ query }) => {
        const organisation = staff.tree(query('logicOrgId'))
        if (!organisation) return refuse('机构不存在')
        // The tree goes out as a list with one root.
        return ok({ users: staff.contacts(organisation.id), orgTree: [organisation] })
      },
      'GET /admin/user/getUserListByOrgIds': ({ query }) => ok(staff.contacts(query('orgIds'))),
    },
  }
}
