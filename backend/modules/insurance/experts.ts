/*
 * Builds the experts that orders and the expert pages draw on: the firm's own people first, then
 * generated ones. Their traits follow from the place in the joined list, not from chance, so
 * moving someone shifts the values of all who come after.
 */
import { nameOf } from '../../staff'
import { people, serviceFirm, type World } from '../../world'

export interface Expert {
  uuid: string
  expert_name: string
  photoUrl: string | null
  /** 1 for who is in post. */
  postState: number | string
  phone: string
  age: number
  edu: string
  title: string
  type: string
}

export const educations = ['大专', '本科', '硕士研究生']
export const titles = ['工程师', '高级工程师', '正高级工程师']
export const professions = ['采矿', '通风', '机电', '地质测量', '安全']
/**
 * Wraps around at the end: place 4 in a list of three gives the second item.
 */
const itemOf = (list: string[], place: number) => list[place % list.length] as string

/** The firm's own experts first: they can sign in. */
export function expertsOf({ large }: World): Expert[] {
  const own = people.filter(({ org, duty }) => org === serviceFirm.code && duty.includes('专家'))
  // The number is padded to eight digits, so the first phone is 13900000001.
  const others = Array.from({ length: large ? 2000 : 24 }, (_, index) => ({
    id: `e${index + 1}`,
    name: nameOf(index + 40),
    phone: `139${String(index + 1).padStart(8, '0')}`,
  }))
  // Every ninth is out of post; the others alternate between 1 and '1', so readers must accept
  // both. Ages run from 32 to 61: index 5 gives 32 + 35 % 30 = 37.
  return [...own, ...others].map(({ id, name, phone }, index) => ({
    uuid: id,
    expert_name: name,
    photoUrl: null,
    postState: index % 9 === 8 ? 0 : index % 2 ? '1' : 1,
    phone,
    age: 32 + ((index * 7) % 30),
    edu: itemOf(educations, index),
    title: itemOf(titles, index + 1),
    type: itemOf(professions, index),
  }))
}
