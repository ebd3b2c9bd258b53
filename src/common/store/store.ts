import { createPinia, setActivePinia } from 'pinia'
import type { ModuleStore, UseModuleStore } from './moduleStore'

export const pinia = createPinia()
setActivePinia(pinia)

const modules = new Map<string, ModuleStore>()

/** The root store: every registered store module by its namespace, in the order of registration. */
export const store = {
  registerModule(useModule: UseModuleStore) {
    const module = useModule()
    modules.set(module.$id, module)
  },

  /** Runs the `clear` action of every store module that has one; nothing waits for them. */
  clear() {
    for (const module of modules.values()) module.clear?.()
  },

  /** Nothing that one user searched, chose or loaded is left for the next user of the phone. */
  resetFields() {
    for (const module of modules.values()) module.resetFields()
  },
}
