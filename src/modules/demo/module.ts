import { moduleHandle } from '@/common/config/module'

// Who the module is. This file imports nothing of the module, so that any other module may import it.

export const demo = moduleHandle('示例', 'DEMO')

/** Host alias to host code; the deployment's configuration knows the addresses. */
export const hosts = { demo: 'demo_host' }
