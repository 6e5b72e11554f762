/*
 * Writes the chosen workbench functions into the configuration of the users concerned, once, when
 * the module is loaded. Staff are matched by login name, and nothing is written for those without
 * an entry.
 */
import { configOf } from '../configuration'
import { staff } from '../organisation/staff'

/** What users have put on their workbench; everyone else has the usual functions. */
const chosen: Record<string, string[]> = {
  storekeeper: [
    'MATERIALRECEIPT',
    'MATERIALISSUE',
    'MATERIALISSUEORDER',
    'MATERIALPICKING',
    'MATERIALRETURN',
    'MATERIALRECOVERY',
    'MATERIALINVENTORY',
    'MATERIALTRANSFER',
    'MATERIALINVENTORYFLOW',
    'FINISHEDGOODSWAREHOUSING',
    'FINISHEDPRODUCTDELIVERY',
  ],
  worker: ['FILIPINOSCANCOUNT', 'PRODUCTIONORDER', 'CUTBEDBEATPHENANTHRENE', 'PERSONALCONFIGURATION'],
}

for (const { id, loginName } of staff.all()) {
  const keys = chosen[loginName ?? '']
  // The keys are stored as JSON text, so a reader has to parse configValue.
  if (keys) configOf(id).set('homeMenus', { configKey: 'homeMenus', configValue: JSON.stringify(keys) })
}
