import 'virtual:uno.css'
import './kit/theme/vant.css'
import './kit/icons/vant-icons.css'
import './kit/theme/theme.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import { connectClient } from './api/client'
import { clientHost } from './app/clientHost'
import AppRoot from './app/AppRoot.vue'
import { ignoreShownErrors } from './app/errors'
import { routeTable } from './app/routeTable'
import { listenToShell } from './app/shellEvents'
import { router } from './navigation/router'
import { persist } from './store/persistence'

const pinia = createPinia()
const app = createApp(AppRoot)

app.use(pinia)
persist(pinia)
connectClient(clientHost)
ignoreShownErrors(app)
listenToShell()
for (const route of routeTable) router.addRoute(route)
app.use(router).mount('#app')
