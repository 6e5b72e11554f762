import 'virtual:uno.css'
import '@/kit/theme/theme.css'
import '@/kit/icons/vant-icons.css'
import '@/kit/theme/vant.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import Catalogue from './Catalogue.vue'

createApp(Catalogue).use(createPinia()).mount('#app')
