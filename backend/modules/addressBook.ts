/*
 * Answers with an organisation's tree and its contacts, or with the contacts alone.
 */
import { type ModuleServices, ok, refuse, type Samples } from '../service'
import { createStaff } from '../staff'
import { phoneOf } from '../world'

const addressBook: ModuleServices = (world) => {
  // Made once, so both calls draw on the same staff.
  const staff = createStaff(world.staffSize)
  return {
    address_book_host: {
      'GET /demo/phonebook/getPhoneBookTree': ({ query }) => {
        const organisation = staff.tree(query('logicOrgId'))
        // An unknown organisation is refused here, before its id is needed for the contacts.
        if (!organisation) return refuse('机构不存在')
        return ok({ users: staff.contacts(organisation.id), orgTree: [organisation] })
      },
      'GET /admin/user/getUserListByOrgIds': ({ query }) => ok(staff.contacts(query('orgIds'))),
    },
  }
}

export default addressBook

/**
 * The page takes its person as JSON text in the query.
 */
export const samples: Samples = {
  '/platform/addressDetail': {
    query: { item: JSON.stringify({ realname: '李秀英', deptName: '矿领导', phone: phoneOf('李秀英') }) },
  },
}
