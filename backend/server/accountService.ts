/*
 * Answers the account calls for registering and for recovering a password. How far a client has
 * come is held in memory, found again by a cookie, and each step reads what an earlier one left
 * there. Registration goes from the SMS to its check, then to register and updateCompanyInfo;
 * recovery begins with an image code, without which no SMS goes out, and ends in resetPass. Both
 * take the phone number from the proven SMS, not from the last request. A restart forgets all
 * progress.
 */
import { randomInt, randomUUID } from 'node:crypto'
import {
  captchaImage,
  getCommonIndustry,
  getSmsByM,
  register,
  rePassSMSByM,
  rePassValiSmsCode,
  resetPass,
  updateCompanyInfo,
  validateSmsCode,
  type Industries,
} from '@/api/account.api'
import { drawImageCode, newImageCode, usePass } from './captcha'
import { company, foundCompany, inCompany } from '../company'
import { accountsNamed } from '../organisation/accounts'
import { REGISTRANT } from '../organisation/roles'
import { staff } from '../organisation/staff'
import { refuse, serveAccount, type Asked } from '../serve'
import { endSessions } from '../session'

/** How far one client has come with a registration or a recovery. */
interface Progress {
  imageCode?: string
  /** In a recovery also the image code for which it was sent. */
  sms?: { cellphone: string; code: string; imageCode?: string }
  /** The number whose SMS code was typed. */
  proven?: string
  /**
   * Lets updateCompanyInfo find the new company and its first user again, as that call names
   * neither.
   */
  registered?: { companyId: number; userId: number }
}

const COOKIE = 'account-progress'
const progresses = new Map<string, Progress>()

/**
 * Call it once per request: while the client has no known cookie, each call starts a progress of
 * its own. The map holds the very object returned, so callers change it in place and need not save
 * it.
 */
function progressOf({ headers, setCookie }: Asked): Progress {
  const id = new RegExp(`\\b${COOKIE}=([\\w-]+)`).exec(headers.cookie ?? '')?.[1]
  const known = progresses.get(id ?? '')
  if (known) return known
  const fresh = randomUUID()
  const progress = {}
  progresses.set(fresh, progress)
  setCookie(`${COOKIE}=${fresh}; Path=/; HttpOnly; SameSite=Lax`)
  return progress
}

/** There is no SMS here: whoever runs the server reads the code in its log. */
function sendSms(progress: Progress, cellphone: string, imageCode?: string) {
  // The range is 0 to 9999, and the padding keeps four digits: 42 becomes 0042. A new code
  // replaces the one sent before.
  const code = String(randomInt(10_000)).padStart(4, '0')
  progress.sms = { cellphone, code, imageCode }
  console.info(`SMS to ${cellphone}: 验证码 ${code}`)
}

function checkSms(progress: Progress, smsCode: string) {
  if (!progress.sms || progress.sms.code !== smsCode)
    return { statusCode: 2, content: '短信验证码不正确，请重新输入' }
  progress.proven = progress.sms.cellphone
  progress.sms = undefined
  return {}
}

/** Proof of a number serves once. */
function takeProven(progress: Progress): string {
  const { proven } = progress
  progress.proven = undefined
  return proven ?? refuse('请先验证手机号')
}

const smsRequests = new Map<string, number>()

serveAccount(getSmsByM, asked => {
  const { cellphone } = asked.body
  if (accountsNamed(cellphone).length > 0) return { statusCode: 3 }
  const earlier = smsRequests.get(cellphone) ?? 0
  // Counts the messages sent to a number: the first goes out at once, the second needs a pass, the
  // third does not. A request turned away here is not counted, so the pass stays due.
  if (earlier % 2 === 1 && !usePass(asked.body)) return { statusCode: 5 }
  smsRequests.set(cellphone, earlier + 1)
  sendSms(progressOf(asked), cellphone)
  return {}
})
serveAccount(validateSmsCode, asked => checkSms(progressOf(asked), asked.body.smsCode))

const shopTypes = ['生产工厂', '加工厂', '批发档口', '品牌公司', '网店', '实体零售']

/** The free one; it comes with a name. */
const OTHER = 17
/**
 * The ids are places in this list, counted from 1, and 其他 is the 17th. A name put in before it
 * shifts the ids, and OTHER has to follow.
 */
const industryNames =
  '服装鞋帽 家居家纺 母婴玩具 日用百货 食品饮料 水果生鲜 烟酒茶叶 美妆代购 数码家电 手机配件 五金机械 家装建材 汽修汽配 文体图书 宠物用品 农药化肥 其他 电子烟'

const industries: Industries = {
  industryAttribute: shopTypes.map((attribute, index) => ({ id: index + 1, attribute })),
  industry: industryNames.split(' ').map((name, index) => ({ id: index + 1, name })),
}

serveAccount(getCommonIndustry, () => ({ object: industries }))

serveAccount(register, asked => {
  const { industryAttributeId, industryId, customizeIndustry, password } = asked.body
  if (!industries.industryAttribute.some(({ id }) => id === Number(industryAttributeId)))
    refuse('请先选择行业属性')
  if (!industries.industry.some(({ id }) => id === Number(industryId))) refuse('请先选择行业属性')
  if (Number(industryId) === OTHER && !customizeIndustry) refuse('请输入其他行业名称')

  const progress = progressOf(asked)
  // Taken only after the choices above have passed, so that a forgotten one does not use up the
  // proof.
  const cellphone = takeProven(progress)
  // Asked again, because the number may have been registered since its SMS was sent.
  if (accountsNamed(cellphone).length > 0) refuse('该手机号已经注册，请直接登录')
  const companyId = foundCompany()
  inCompany(companyId, () => {
    Object.assign(company(), { name: '我的公司', phone: cellphone })
    const { id: userId } = staff.insert({
      name: cellphone,
      loginName: cellphone,
      phone: cellphone,
      status: 1,
      accountType: 0,
      roleIds: [REGISTRANT],
      password,
    })
    progress.registered = { companyId, userId }
  })
  return { object: { userVO: { cellphone } } }
})

serveAccount(updateCompanyInfo, asked => {
  const { companyId, userId } = progressOf(asked).registered ?? refuse('请先完成注册')
  inCompany(companyId, () => {
    company().name = asked.body.comName
    staff.update(userId, { name: asked.body.registrantName })
  })
  return {}
})

serveAccount(captchaImage, asked => {
  const code = newImageCode()
  progressOf(asked).imageCode = code
  return { object: drawImageCode(code) }
})

const WRONG_IMAGE_CODE = { statusCode: 2, content: '图片验证码不正确，请重新输入' }

serveAccount(rePassSMSByM, asked => {
  const { cellphone, verifyCode } = asked.body
  const progress = progressOf(asked)
  // The typed code is put in capitals first, so the kept one must be in capitals as well. A wrong
  // try discards the picture's code, and the client has to fetch a new picture.
  if (verifyCode.toUpperCase() !== progress.imageCode) {
    progress.imageCode = undefined
    return WRONG_IMAGE_CODE
  }
  if (accountsNamed(cellphone).length === 0) return { statusCode: 3, content: '该手机号尚未注册过，请先注册' }
  sendSms(progress, cellphone, progress.imageCode)
  return {}
})
serveAccount(rePassValiSmsCode, asked => {
  const { smsCode, verifyCode } = asked.body
  const progress = progressOf(asked)
  // Compared with the code the SMS was sent for, so a picture fetched since then does no harm.
  // With no SMS, or one from a registration, there is no such code and the image error is the
  // answer.
  const { imageCode } = progress.sms ?? {}
  return imageCode === verifyCode.toUpperCase() ? checkSms(progress, smsCode) : WRONG_IMAGE_CODE
})

serveAccount(resetPass, asked => {
  // One number may have accounts in several companies; each gets the new password within its own
  // company.
  for (const { companyId, id } of accountsNamed(takeProven(progressOf(asked)))) {
    inCompany(companyId, () => staff.update(id, { password: asked.body.newPass }))
    endSessions(id)
  }
  return {}
})
