import { showFailToast } from 'vant'
import { reactive, shallowReactive } from 'vue'
import { noteChange } from '@/api/changes'
import { orNothing } from '@/api/orNothing'
import { colorEndpoints, getDefaultBrand, sizeEndpoints } from '@/areas/basedata'
import { loadHiddenPrices } from '@/areas/nodes'
import { editProduceOrder, getProduceOrder, listProduceOrdersForChoose } from '@/areas/production'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { useOverwriting } from '@/kit/document/useOverwriting'
import { showDone } from '@/kit/overlay/showDone'
import { useInSight } from '@/kit/page/useInSight'
import { isAttachmentUploading } from '@/kit/upload/isAttachmentUploading'
import { currentScreen, goBack, navigate } from '@/navigation/router'
import type { RouteName } from '@/navigation/routes'
import { alert } from '@/platform/dialogs'
import { useBusinessStore } from '@/store/business'
import { useUserStore } from '@/store/user'
import { loadAttributeDefinitions } from '../attributes/attributeDefinitions'
import { selectGoodsMaterial } from '../bom/bom.api'
import { getWholeGoods, insertGoods, updateGoods } from '../goods.api'
import type { GoodsBody, GoodsRecord } from '../record/goodsRecord'
import { styleBody } from '../record/styleBody'
import { copyStyle, loadStyle, newStyle, type StyleForm } from '../record/styleForm'
import { orderMaterials, type OrderSku } from './orderMaterials'
import { faultOf, type StyleSection } from './styleFaults'

/** From where the editor was opened, and where it leads. */
export interface StyleEditorProps {
  /** Of the style to edit or to copy; none for a new one. */
  id?: number | string
  isCopy?: boolean
  type?: '' | 'popup'
  onClose?: () => void
  /** "productionDetail": the bill of material is changed for a production order too. */
  fromPage?: string
  ordersSn?: string
  detailData?: { goodsData: OrderSku[] }
  /** A new style is not shown afterwards, but the screen of this name, if any. */
  notGoDetail?: boolean | string
  goPage?: RouteName | ''
}

/** In production, waiting, cut and not cut. */
const UNFINISHED = [2, 4, 100, 101]
const OUT_OF_STEP =
  '该商品存在未结束的生产单，保存后的部分信息（物料BOM、工序节点）不会同步到对应生产单，请留意是否需要前往生产单修改'

/** Each part is replaced as a whole; what is typed into stands in records of its own. */
const editable = (style: StyleForm): StyleForm =>
  shallowReactive({
    ...style,
    header: reactive(style.header),
    extra: reactive(style.extra),
    taken: reactive(style.taken),
  })

async function loadDefaults(): Promise<StyleForm['defaults']> {
  // Without them a style has to have its own.
  const [color, size, brand] = await Promise.all([
    orNothing(colorEndpoints.getDefault),
    orNothing(sizeEndpoints.getDefault),
    orNothing(getDefaultBrand),
  ])
  return { color: color ?? undefined, size: size ?? undefined, brand: brand ?? undefined }
}

/** One style from its opening to its saving. */
export function useStyleEditor(props: StyleEditorProps, show: (section: StyleSection) => void) {
  const form = editable(newStyle())
  const user = useUserStore()
  const isPopup = props.type === 'popup'
  const find = async () => (await getWholeGoods({ body: { id: Number(props.id) } })).data
  /** What would be sent of a style as it is stored; the days of its first orders follow from these. */
  function contentOf(record: GoodsRecord) {
    const body = styleBody({ ...loadStyle(record), defaults: form.defaults }, user.materialCostPriceAuth)
    return { ...body, goodsExtra: { ...body.goodsExtra, firstOrderTime: 0, reorderOrderTime: 0 } }
  }
  /** One enters its material, and another its wages. */
  const { opened, mayOverwrite } = useOverwriting('商品', find, contentOf)
  /** The order from which the bill of material was opened: it follows the style. */
  const ordersSn = props.fromPage === 'productionDetail' && props.ordersSn

  async function load() {
    const id = Number(props.id)
    // Which style it was is forgotten when the page is loaded anew: an empty editor would add another one.
    if (!id && !isPopup && currentScreen() === 'editGoods') return new Promise<void>(goBack)
    const [defaults, definitions, record] = await Promise.all([
      loadDefaults(),
      loadAttributeDefinitions(),
      id ? find() : undefined,
    ])
    if (record) {
      const rights = {
        editsNodes: user.goodsDataAuthrity.goodsDataWorkProcessEdit,
        seesCosts: user.materialCostPriceAuth,
      }
      Object.assign(form, editable(props.isCopy ? copyStyle(record, rights) : loadStyle(record)))
    }
    Object.assign(form, { defaults, definitions })
    if (record && form.id) opened(record)
  }

  const isInSight = useInSight()
  const back = () => (isPopup ? props.onClose?.() : goBack())
  const { run, leave } = useDocumentEditor({
    leaveQuestion: () => '是否退出商品编辑？',
    leaveText: '确定',
    back,
  })

  async function updateOrder(goodsId: number, ordersSn: string) {
    try {
      const { data } = await selectGoodsMaterial({ query: { goodsId } })
      // A long list is gone once the page was loaded anew, as after a photo on a small phone.
      const skus =
        props.detailData?.goodsData ?? (await getProduceOrder({ query: { ordersSn } })).data.orderGoodsList
      const materials = orderMaterials(data, skus)
      await editProduceOrder({ body: { order: { ordersSn }, ...materials } })
      await showDone('修改成功')
    } catch (error) {
      console.warn('The order could not follow its style', error)
      await alert('商品已保存，但生产单的物料没有更新，请前往生产单修改')
    }
  }

  /** Also for who has gone back to the order before the answer. */
  async function update(goodsId: number, body: GoodsBody) {
    const reply = await updateGoods({ body })
    if (ordersSn) await updateOrder(goodsId, ordersSn)
    return reply
  }

  async function request() {
    await loadHiddenPrices(form.nodes, 'goods')
    const body = styleBody(form, user.materialCostPriceAuth)
    if (form.id) {
      const change = update(form.id, body)
      // The page of the order loads anew once both are done.
      noteChange(change)
      return change
    }
    const reply = await insertGoods({ body })
    // Whoever has left meanwhile finds it in the list all the same.
    useBusinessStore().good.hasCreated = true
    return reply
  }

  async function openNew(id?: number) {
    if (isPopup) return props.onClose?.()
    if (id && !props.notGoDetail) return navigate('goodsDetail', { query: { id }, replace: true })
    return props.goPage ? navigate(props.goPage, { replace: true }) : goBack()
  }

  async function hasUnfinishedOrders(goodsId: number) {
    const body = { goodsId, stateList: UNFINISHED }
    const query = { page: 1, limit: 1 }
    const found = await orNothing(listProduceOrdersForChoose, { body, query })
    return Boolean(found?.list.length)
  }

  async function leaveSaved(goodsId: number) {
    if (isPopup) return props.onClose?.()
    if (ordersSn) return goBack()
    if (await hasUnfinishedOrders(goodsId)) {
      const dialog = {
        title: '保存成功',
        message: OUT_OF_STEP,
        messageAlign: 'left',
        confirmButtonText: '好的',
      } as const
      void alert({ ...dialog, closeOnClickOverlay: true, closeOnPopstate: false })
    } else await showDone('保存成功')
    // The answer may have come after the user had left by himself.
    if (isInSight()) goBack()
  }

  async function save() {
    const fault = faultOf(form)
    if (fault) {
      showFailToast(fault[0])
      return show(fault[1])
    }
    if (isAttachmentUploading(form.pictures, '图片上传中！')) return
    const pictures = form.attributes.flatMap(({ file }) => file ?? [])
    const { id } = form
    await run({
      attachments: [...form.attachments, ...form.nodeAttachments, ...pictures],
      mayOverwrite,
      request,
      done: id ? undefined : '保存成功',
      next: reply => (id ? leaveSaved(id) : openNew(Number(reply.data))),
    })
  }

  return { form, load, save, leave }
}
