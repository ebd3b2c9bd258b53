import { nameOf } from '../../staff'
import { people, serviceFirm, type World } from '../../world'

export interface Expert {
  uuid: string
  expert_name: string
  photoUrl: string | null
  /** 1 for who is in post. */
  postState: number | string
}

/** The firm's own experts first: they can sign in. */
export function expertsOf({ large }: World): Expert[] {
  const own = people.filter(({ org, duty }) => org === serviceFirm.code && duty.includes('专家'))
  const others = Array.from({ length: large ? 1000 : 24 }, (_, index) => ({
    id: `e${index + 1}`,
    name: nameOf(index + 40),
  }))
  return [...own, ...others].map(({ id, name }, index) => ({
    uuid: id,
    expert_name: name,
    photoUrl: null,
    postState: index % 9 === 8 ? 0 : index % 2 ? '1' : 1,
  }))
}
