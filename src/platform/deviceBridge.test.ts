/*
 * Loads the device bridge afresh for each situation, since it chooses its functions while loading:
 * with some plugins, without a shell, and with an orientation lock that refuses.
 */
import { afterEach, expect, it, vi } from 'vitest'

const shell = window as { cordova?: unknown }

async function loadBridge(cordova?: unknown) {
  // Without the reset the import would return the bridge that was chosen earlier. The shell has to
  // be in place before the import.
  vi.resetModules()
  shell.cordova = cordova
  return (await import('./deviceBridge')).deviceBridge
}
afterEach(() => {
  vi.unstubAllGlobals()
  return loadBridge()
})

it('reaches the plugins that the shell has and does without the others', async () => {
  const exec = vi.fn()
  const hide = vi.fn()
  const bridge = await loadBridge({ exec, plugins: { StatusBar: { hide } } })
  const [success, error] = [vi.fn(), vi.fn()]
  bridge.AlbumSelection(success, error)
  expect(exec).toHaveBeenCalledWith(success, error, 'SelectPhotoPlugin', 'AlbumSelection', [])
  bridge.hideStatus()
  expect(hide).toHaveBeenCalled()
  // This shell has no NavigationBar, so the call only writes to the console.
  expect(() => bridge.hideNavigationBar()).not.toThrow()
})

it('offers a photograph but takes none in a browser', async () => {
  const bridge = await loadBridge()
  const photo = await new Promise<string>((resolve, reject) => bridge.openCamera(resolve, reject))
  expect(photo).toMatch(/^data:image\/jpeg;base64,/)
  const taken = vi.fn()
  bridge.Photograph(taken, taken)
  expect(taken).not.toHaveBeenCalled()
})

it('stays usable in a browser that has the orientation lock but refuses it', async () => {
  const refusal = new Error('not available on this device')
  const log = vi.spyOn(console, 'log')
  // Stubbed before loading, because the lock is looked up then.
  vi.stubGlobal('screen', { orientation: { lock: () => Promise.reject(refusal) } })
  const bridge = await loadBridge()
  bridge.landscape()
  // landscape returns nothing to wait for, and the refusal is logged a moment later.
  await vi.waitFor(() => expect(log).toHaveBeenCalledWith('横屏了', refusal))
})
