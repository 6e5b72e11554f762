import { defineStore } from 'pinia'
import { fetchFile } from '@/api/client'
import { contentFiles } from '@/api/content.api'
import { isRecord } from '@/common/values'

/** How an outside link is opened in an app instead of the browser. */
export interface StartAppRule {
  containsString?: string
  newUrl?: string
  appType?: string
  component?: string
  uri?: string
}

/** Printing on this device; it outlives a login. */
export const usePrinterStore = defineStore('printer', {
  state: () => ({
    /** Cloud printers switched off on this device. */
    unEnableListSet: [] as number[],
    startAppRule: [] as StartAppRule[],
    /** `bluePrint` is the shop's link. */
    cloudPrintTaoBao: {} as { bluePrint?: string },
  }),

  actions: {
    ADD_ID(id: number) {
      if (!this.unEnableListSet.includes(id)) this.unEnableListSet.push(id)
    },
    DELETE_ID(id: number) {
      this.unEnableListSet = this.unEnableListSet.filter(other => other !== id)
    },
    /** Reads the common configuration file; the last rules stay in force when that fails. */
    async GET_APP_RULE() {
      try {
        const file = await fetchFile(contentFiles.commonConfig)
        if (!isRecord(file)) return
        this.startAppRule = Array.isArray(file.startAppRule) ? file.startAppRule.filter(isRecord) : []
        this.cloudPrintTaoBao = isRecord(file.cloudPrintTaoBao) ? file.cloudPrintTaoBao : {}
      } catch {
        // Offline at start.
      }
    },
  },
})
