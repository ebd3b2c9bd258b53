import './styles/tokens.css'
import './styles/base.css'
import { start } from './start'

start()
