import type { AttachmentRecord } from '@/common/attachments'
import { command, endpoint } from './endpoint'

/** The approval of material purchases. */
export const PURCHASE_FLOW = 'MPA'

export interface FlowConfig {
  code: string
  enable: number | boolean
}

export const queryFlowConfigList = endpoint<{ list?: FlowConfig[] }, object>('flow/config/list', {
  optional: true,
})

/** A node of a flow, as the company has set it up. */
export interface FlowNode {
  /** Its kind and its own name: `auditOr::2`. */
  nodeCode: string
  nodeName: string
  /** JSON text: who approves. */
  ext?: string
  /** The nodes that may follow. */
  skipList?: { skipType?: string; nextNodeCode?: string }[]
}

export const getFlowDefinition = endpoint<
  { defInfo?: { nodeList?: FlowNode[] } },
  void,
  { flowCode: string }
>('flow/def/get', { optional: true })

export const FLOW_STEP = {
  START: 2,
  APPROVE: 3,
  COPY: 4,
  /** One of its people has to agree, or all of them. */
  AUDIT_OR: 5,
  AUDIT_AND: 6,
  CANCEL: 9,
  END: 10,
} as const

export const FLOW_RESULT = { REJECTED: 0, APPROVED: 1, UNDERWAY: 2 } as const

/** A step that a document takes in its flow. */
export interface FlowStep {
  nodeCode: string
  title: string
  /** See `FLOW_STEP`. */
  type: number
  /** See `FLOW_RESULT`; none of a step that is still to come. */
  result?: number
  users?: { userId: number; userName: string; avatar?: string }[]
  remark?: string
  attachments?: AttachmentRecord[]
  businessTime?: number
}

interface FlowDocument {
  flowCode: string
  businessId: string
}

/** The steps taken so far; that of now is the last. */
export const getFlowChartPath = endpoint<
  { list?: FlowStep[] },
  object,
  FlowDocument & { subBusinessId?: string }
>('flow/chart/path', { optional: true })

export interface FlowAnswer extends FlowDocument {
  remark: string
  attachments: AttachmentRecord[]
}

export const consentFlowTask = command<FlowAnswer>('flow/task/consent')
export const terminateFlowTask = command<FlowAnswer>('flow/task/termination')
