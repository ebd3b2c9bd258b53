import { afterEach, expect, it, vi } from 'vitest'

const shell = window as { cordova?: unknown }

async function loadBridge(cordova?: unknown) {
  vi.resetModules()
  shell.cordova = cordova
  return (await import('./deviceBridge')).deviceBridge
}
afterEach(() => loadBridge())

it('reaches the plugins that the shell has and does without the others', async () => {
  const exec = vi.fn()
  const hide = vi.fn()
  const bridge = await loadBridge({ exec, plugins: { StatusBar: { hide } } })
  const [success, error] = [vi.fn(), vi.fn()]
  bridge.AlbumSelection(success, error)
  expect(exec).toHaveBeenCalledWith(success, error, 'SelectPhotoPlugin', 'AlbumSelection', [])
  bridge.hideStatus()
  expect(hide).toHaveBeenCalled()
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
