import { ref } from 'vue'
import { isEdition } from '@/common/config/editions'
import { latestOnly } from '@/components/latestOnly'
import { authApi } from '../api'

/** The picture code that the user centre asks for when a phone number has become suspicious. */
export function usePictureCode() {
  const needed = ref(false)
  const picture = ref('')
  // The key of the shown picture's answer. The mine's user centre keeps one for the whole visit.
  const randomStr = ref(isEdition('mine') ? String(Date.now()) : '')
  const askPicture = latestOnly()
  const askWhetherNeeded = latestOnly()

  async function load() {
    const isLatest = askPicture()
    const key = isEdition('mine') ? randomStr.value : String(Date.now())
    const loaded = await authApi.getValidateCode(key)
    // Under the same key, only the code of the last picture holds.
    if (!isLatest()) return
    picture.value = loaded
    randomStr.value = key
  }

  async function check(phone: string) {
    const isLatest = askWhetherNeeded()
    const { data } = await authApi.needValidateCode(phone)
    if (!isLatest()) return
    // A refusal also has a body, and asks for no picture.
    needed.value = data === true
    if (needed.value) await load()
  }

  return { needed, picture, randomStr, load, check }
}
