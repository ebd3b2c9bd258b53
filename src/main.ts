// The UI kit's reset comes first, so that the app's own look counts.
import 'vant/es/style/base.css'
import './styles/tokens.css'
import './styles/base.css'
import { start } from './start/start'

start()
