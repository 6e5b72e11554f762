const suppliers = () => import('./suppliers/debts/ManagementAndAccount.vue')
const clients = () => import('./clients/ClientManagement.vue')

export const partnerScreens = {
  ManagementAndAccount: suppliers,
  supplierManagement: () => import('./suppliers/SupplierManagement.vue'),
  addSupplier: () => import('./suppliers/editor/AddSupplier.vue'),
  clientManagement: clients,
  addClient: () => import('./clients/ClientEditor.vue'),
  // Which supplier or client, and of which list, only the list knows.
  SupplierDetails: suppliers,
  inquireSupplier: suppliers,
  editClient: clients,
}

type AreaScreens = typeof partnerScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}
