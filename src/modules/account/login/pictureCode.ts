import { ref } from 'vue'
import { isEdition } from '@/common/config/editions'
import { authApi } from '../api'

/** The picture code that the user centre asks for when a phone number has become suspicious. */
export function usePictureCode() {
  const needed = ref(false)
  const picture = ref('')
  // The key of the shown picture's answer. The mine's user centre keeps one for the whole visit.
  const randomStr = ref(isEdition('mine') ? String(Date.now()) : '')

  async function load() {
    const key = isEdition('mine') ? randomStr.value : String(Date.now())
    try {
      picture.value = await authApi.getValidateCode(key)
      randomStr.value = key
    } catch (error) {
      console.error(error)
    }
  }

  async function check(phone: string) {
    // A refusal also has a body, and asks for no picture.
    needed.value = (await authApi.needValidateCode(phone)).data === true
    if (needed.value) await load()
  }

  return { needed, picture, randomStr, load, check }
}
