/*
 * Mounts the catalogue on the #app element, with Pinia for its stores.
 */
import '@/kit/theme/styles'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import Catalogue from './Catalogue.vue'

createApp(Catalogue).use(createPinia()).mount('#app')
