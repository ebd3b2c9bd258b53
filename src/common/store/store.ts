import { createPinia, setActivePinia } from 'pinia'

export const pinia = createPinia()
setActivePinia(pinia)

/** What the root store needs of every store module. */
export interface ModuleStore {
  /** Sets every field back to its first value in memory, but those kept for the whole run. */
  resetFields: () => void
  /** The module's own part of a logout. */
  clear?: () => unknown
}

const modules = new Map<string, ModuleStore>()

/**
 * The root store: every store module by its namespace, in the order of their first use. Until then a store module costs
 * nothing and holds nothing.
 */
export const store = {
  register(namespace: string, module: ModuleStore) {
    modules.set(namespace, module)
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
