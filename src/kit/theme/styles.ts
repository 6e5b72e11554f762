// The order matters: controls over their icons, the theme over the controls, utility classes over all.
import '../icons/vant-icons.css'
import './vant.css'
import './theme.css'
import 'virtual:uno.css'
