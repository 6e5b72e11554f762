import { createApp, h } from 'vue'

createApp(() => h('input', { placeholder: '账号' })).mount('#app')
