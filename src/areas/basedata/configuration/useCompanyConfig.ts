import { showSuccessToast } from 'vant'
import { computed, shallowRef } from 'vue'
import { DONE } from '@/api/reply'
import { ORDERSTATE } from '@/common/states/documentStates'
import { useDebounce } from '@/kit/widgets/search/useDebounce'
import { openHubList } from '@/navigation/openHubList'
import { confirm } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import { companySwitches, type CompanySwitches } from '@/store/companySwitches'
import { useUserStore } from '@/store/user'
import { saveCompanyConfig } from './companyConfig.api'
import { configEntry, type Change } from './configEntry'

async function offerAudit() {
  const goesThere = await confirm({
    message: '存在待审核的单据，请先审核完毕再操作关闭',
    confirmButtonText: '去审核',
  })
  if (!goesThere) return
  await openHubList('MaterialIssue', { tabActive: ORDERSTATE.AUDIT })
}

/** The company's settings as a page that edits them shows them: each change is saved at once. */
export function useCompanyConfig() {
  const user = useUserStore()
  /** Not confirmed by the server yet. */
  const changes = shallowRef<Change[]>([])
  const switches = computed<CompanySwitches>(() => ({
    ...companySwitches(user.sysConfigList, true),
    ...Object.fromEntries(changes.value.map(({ key, value }) => [key, value])),
  }))

  // Settings changed one right after the other go out together.
  const save = useDebounce(async () => {
    const sent = changes.value
    if (!(await checkAuthorityWithToast('systemConfigEdit'))) return
    const body = { companyConfigList: sent.map(configEntry) }
    // A failure has been shown; the reload puts back what the server holds.
    const reply = await saveCompanyConfig({ body }).catch(() => undefined)
    await user.getAllSysConfig()
    changes.value = changes.value.filter(change => !sent.includes(change))
    if (reply?.status !== DONE) return
    if (!reply.data?.doTings) showSuccessToast('保存配置成功')
    else if (reply.data.doTings === 'finishMaterialIssueOrderAudit') await offerAudit()
  })

  /** `name` is the title of the row that changes it. */
  function change<Key extends keyof CompanySwitches>(key: Key, value: CompanySwitches[Key], name: string) {
    changes.value = [...changes.value.filter(earlier => earlier.key !== key), { key, value, name }]
    save()
  }

  return { switches, change }
}

export type ChangeSetting = ReturnType<typeof useCompanyConfig>['change']
