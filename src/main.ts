/*
 * Starts the app: creates the store and the root component, connects the client, error handling
 * and shell events, then registers the routes and mounts once the router is ready.
 */
import './kit/theme/styles'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import { connectClient } from './api/client'
import { clientHost } from './app/clientHost'
import AppRoot from './app/AppRoot.vue'
import { spareTheNext, spareTheUnseen } from './app/doubleTaps'
import { emptyMissingPictures, ignoreShownErrors, offerReload } from './app/errors'
import { firstRoutes, otherRoutes } from './app/routeTable'
import { listenToShell } from './app/shellEvents'
import { addRoutes, router } from './navigation/router'
import { persist } from './store/persistence'

const pinia = createPinia()
const app = createApp(AppRoot)

app.use(pinia)
persist(pinia)
connectClient(clientHost)
ignoreShownErrors(app)
offerReload()
emptyMissingPictures()
spareTheNext()
spareTheUnseen()
listenToShell()
addRoutes(firstRoutes, otherRoutes)
// Installing the router begins the first navigation, so the routes have to be registered before
// it.
app.use(router)
// The first screen is drawn once, not after an empty one.
void router.isReady().then(() => app.mount('#app'))
