/** One paragraph of a legal text. What stands between "**" and "**" is bold. */
export interface Paragraph {
  as: 'h1' | 'h2' | 'h3' | 'p' | 'li'
  text: string
}

const paragraph = (as: Paragraph['as']) => (text: string) => ({ as, text })
const h1 = paragraph('h1')
const h2 = paragraph('h2')
const h3 = paragraph('h3')
const p = paragraph('p')
const li = paragraph('li')

export const build = { h1, h2, h3, p, li }

export interface Edition {
  /** The app's name in this edition. */
  app: string
  /** The texts are for a mine's staff. If false, for an authority's. */
  forMine: boolean
}

/** The company that runs the app. A new operator changes this first. */
export const operator = {
  company: '沃诺智联科技有限公司',
  short: '沃诺智联',
  city: '安川市',
  address: '云岭省安川市高新区创新大道 88 号',
  postCode: '650000',
  products: ['青鸮', '石鸮', '赤鸮', '矿山安全监测联网平台', '监管执法服务平台', '安全生产责任保险服务平台'],
}
