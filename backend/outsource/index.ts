import './outwards'
import './inspected'
import './answers'
import './story'
