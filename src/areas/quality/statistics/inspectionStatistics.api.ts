/*
 * Three paged queries for inspection statistics: by inspection type, by inspector and by work
 * process. They share one query type and one row type and differ in their path, so the lists in a
 * row are all optional and a reader has to allow for each being absent.
 */
import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export interface InspectionStatQuery {
  searchKey: string
  businessBeginTime?: number
  businessEndTime?: number
  /** Of the production orders. */
  produceType?: number
  produceOrderType?: number
  followerId?: number
  handlerId?: number
  deliveryBeginTime?: number
  deliveryEndTime?: number
  /** Of the inspectors. */
  departmentId?: number
  positionId?: number
  /** 1 enabled, the text "0" disabled. */
  status?: number | string
  produceOrdersSns?: string[]
}

export interface InspectionTypeSums {
  inspectionType: number
  sumInspectionNumber: number
  sumQualifiedNumber: number
  sumDefectiveNumber: number
  sumScrapNumber: number
  inspectionHandlerDTOList?: { handlerName?: string }[]
}

export interface ProcessDefectSums {
  workProcessId: number
  workProcessName: string
  sumDefectiveNumber: number
  sumScrapNumber: number
}

/** A production order, or in the view of inspectors one of them. */
export interface InspectionStatRow {
  goodsSn?: string
  goodsName?: string
  goodsImgUrl?: string
  produceOrdersSn?: string
  produceBatchSn?: string
  sumCutBedNumber?: number
  sumProduceStoreInNumber?: number
  handlerName?: string
  departmentName?: string
  positionName?: string
  /**
   * `flatten` reads this list first and turns to the one of the inspectors if this is absent; the
   * two are not added up.
   */
  statisticsProduceInfoList?: InspectionTypeSums[]
  statisticsHandlerInfoList?: InspectionTypeSums[]
  statisticsWorkProcessInfoList?: ProcessDefectSums[]
}

/**
 * Of the conditions only `searchKey` is required; `statisticsConditions` leaves it out of its
 * result, so the caller adds it.
 */
const statistics = (path: string) => endpoint<PagedList<InspectionStatRow>, InspectionStatQuery, Paging>(path)
export const queryByInspectionType = statistics('statistics/inspection/queryStatisticsListWithInspectionType')
export const queryByHandler = statistics('statistics/inspection/queryStatisticsListWithHandler')
export const queryByWorkProcess = statistics('statistics/inspection/queryStatisticsListWithWorkProcess')
