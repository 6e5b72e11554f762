import '@/kit/theme/theme.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import Bench from './Bench.vue'

createApp(Bench).use(createPinia()).mount('#app')
