import './styles/tokens.css'
import './styles/base.css'
import { start } from './start/start'

start()
// Most starts lead to one of these screens: they arrive while the configuration is being asked for.
// One that gets lost is asked for again by its route.
import('./modules/account/login').catch(() => undefined)
