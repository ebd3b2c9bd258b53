import { askNative, native } from './shell'

/** Outside the shell there is no safe place on the phone: values live as long as the app runs. */
const memory = new Map<string, string>()

const inShell = () => native('cordova.plugins.SecureStorage.get')

/** The phone's own credential store, for what must never lie in the clear. */
export const secureStorage = {
  get: async (key: string) =>
    inShell() ? askNative<string | undefined>('cordova.plugins.SecureStorage.get', key) : memory.get(key),

  async set(key: string, value: string) {
    if (inShell()) await askNative('cordova.plugins.SecureStorage.set', key, value)
    else memory.set(key, value)
  },

  async remove(key: string) {
    if (inShell()) await askNative('cordova.plugins.SecureStorage.remove', key)
    else memory.delete(key)
  },
}
