/*
 * Mounts a form that keeps drafts, types into it and ends the session, then mounts others to see
 * which draft their ids lead to. The expectations run in order on the same stored drafts, so each
 * builds on those before it.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it } from 'vitest'
import { ref } from 'vue'
import { useUnsaved } from '@/components/form/unsaved'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { BATCH, batchId } from './unsent'

beforeAll(async () => {
  await startForTest('mine')
  await signInForTest()
})

/** What stands in the form of a batch, and what is typed there before the session ends. */
async function shown(ids: string[], typed = '') {
  const written = ref('')
  const form = mount({
    setup() {
      useUnsaved(written, BATCH, { id: batchId(ids) })
      return () => null
    },
  })
  const found = written.value
  if (typed) {
    window.dispatchEvent(new Event('input'))
    written.value = typed
    await useAuthorization().logout(true)
  }
  form.unmount()
  if (typed) await signInForTest()
  return found
}

it('finds what was written about a batch in whatever order, and once a part of it is dealt with', async () => {
  await shown(['1', '2', '13'], '传感器进水')
  // No kept batch holds 3, so batchId falls back to "3,2" and the form starts empty.
  expect(await shown(['3', '2'])).toBe('')
  // Both ids are in "1,2,13", so the new text replaces the old under that longer id.
  expect(await shown(['13', '1'], '传感器标校')).toBe('传感器进水')
  expect(await shown(['2', '13', '1'])).toBe('传感器标校')
})
