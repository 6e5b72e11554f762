import 'vant/es/style/base.css'
import 'vant/es/cell/index.css'
import 'vant/es/field/index.css'
import { Field } from 'vant'
import { createApp, h } from 'vue'

createApp(() => h(Field, { label: '账号' })).mount('#app')
