import { designStock, sampleStock } from '../books/books'
import { Lending } from './Lending'

export const designLendings = new Lending(designStock, { loan: 'SJKJH', return: 'SJKGH' })
/** Of the first generation, whose samples are styles. */
export const styleLendings = new Lending(sampleStock, { loan: 'YJ', return: 'YG' })
