import '@/kit/theme/styles'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import Tables from './Tables.vue'

createApp(Tables).use(createPinia()).mount('#app')
// Long since in use when a screen shows a table.
void useDefaultConfigStore().isOpenMaterialMulSpec
