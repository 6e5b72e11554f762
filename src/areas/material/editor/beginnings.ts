/*
 * Prepares what the editor starts with: a draft, its SKU rows and, for an existing material only,
 * the loaded record. A new material asks for its defaults and a proposed number, an existing one
 * is converted as it is, and a copy is converted and then stripped of ids, barcodes and disabled
 * choices. Whether `loaded` is there matters later, since `materialBody` takes the ids of known
 * choices from it.
 */
import { showLoadingToast } from 'vant'
import { getDefaultColor } from '@/areas/basedata'
import { useUserStore } from '@/store/user'
import type { MaterialDetail } from '../records/materials.api'
import { generateMaterialSn } from '../records/saving.api'
import { getDefaultProperty } from '../specs/specs.api'
import { draftOf, newDraft, type MaterialDraft } from './materialDraft'
import { skuRows, skuRowsOf, type SkuRow } from './skus/skuRows'

/** What the editor opens with. */
export interface Beginning {
  draft: MaterialDraft
  skus: SkuRow[]
  /** The material as the server has it, unless it is new. */
  loaded?: MaterialDetail
}

/** What a new material could begin with is not worth a failure: the user can enter it. */
async function tried<Data>(ask: () => Promise<{ data: Data }>) {
  // `allSettled` does not reject, so a refused request ends as undefined and the editor still
  // opens.
  const [reply] = await Promise.allSettled([ask()])
  return reply.status === 'fulfilled' ? reply.value.data : undefined
}

/**
 * With an empty number the editor opens all the same, but `materialChecks` asks for one before
 * saving.
 */
const proposedSn = async () => (await tried(() => generateMaterialSn())) ?? ''

async function defaultSpecs() {
  if (!useUserStore().switches.isOpenMaterialMulSpec) return []
  const specs = (await tried(() => getDefaultProperty())) ?? []
  // A spec without values may come without their list.
  return specs
    .filter(({ propertyValueDTOList: values }) => values?.some(({ state }) => state))
    .map(({ id, name, propertyValueDTOList }) => ({ id, name, selectSpecValueList: propertyValueDTOList }))
}

export async function beginNew(): Promise<Beginning> {
  // The three requests run side by side; as each goes through `tried`, one that fails does not
  // take the others down.
  const [color, specs, sn] = await Promise.all([tried(() => getDefaultColor()), defaultSpecs(), proposedSn()])
  const colors = color?.status ? [color] : []
  return { draft: { ...newDraft(), colors, specs, sn }, skus: skuRows(colors, specs) }
}

export const beginWith = (loaded: MaterialDetail): Beginning => ({
  draft: draftOf(loaded),
  skus: skuRowsOf(loaded),
  loaded,
})

/** Colours and values that are disabled do not come along. */
export async function beginCopy(material: MaterialDetail): Promise<Beginning> {
  const draft = draftOf(material)
  const colors = draft.colors.filter(({ status }) => status)
  // Specs left without a value go too. The spread makes new objects, so the lists in `draft` stay
  // whole.
  const specs = draft.specs
    .map(spec => ({ ...spec, selectSpecValueList: spec.selectSpecValueList.filter(({ state }) => state) }))
    .filter(({ selectSpecValueList }) => selectSpecValueList.length)

  const colorIds = colors.map(({ id }) => id)
  const valueIds = specs.flatMap(({ selectSpecValueList }) => selectSpecValueList.map(({ id }) => id))
  // A row stays only if its colour and each of its values stay. With 3 colours and 2 sizes, one
  // disabled colour leaves 4 of 6 rows; a row without specs depends on its colour alone.
  const kept = skuRowsOf(material).filter(
    sku =>
      colorIds.includes(sku.colorId) &&
      sku.materialSkuRelationPropertyDTOList.every(choice => valueIds.includes(choice.propertyValueId)),
  )
  if (kept.length < material.materialSkuDTOList.length) {
    showLoadingToast({ message: '停用的颜色或规格将不被复制！', duration: 2000, forbidClick: true })
  }
  // Without an id the copy is saved as a new material. If no row was kept, rows are built anew
  // from the remaining colours and specs.
  return {
    draft: {
      ...draft,
      id: undefined,
      sn: await proposedSn(),
      barcode: '',
      colors,
      specs,
      images: draft.images.map(image => ({ ...image, id: undefined, materialId: undefined })),
      files: [],
    },
    skus: kept.length ? kept.map(sku => ({ ...sku, id: undefined, barcode: '' })) : skuRows(colors, specs),
  }
}
