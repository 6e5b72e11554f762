import '@/kit/theme/theme.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import Bench from './Bench.vue'

createApp(Bench).use(createPinia()).mount('#app')
// Long since in use when a screen shows a table.
void useDefaultConfigStore().isOpenMaterialMulSpec
