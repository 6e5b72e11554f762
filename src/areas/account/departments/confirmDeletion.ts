import { confirmInRed } from '@/platform/dialogs'

export const confirmDeletion = () => confirmInRed('确认删除该部门吗？', '删除')
