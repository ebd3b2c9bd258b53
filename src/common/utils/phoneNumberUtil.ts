export const PhoneNumberUtil = {
  isPoneAvailable: (text: string) => /^\d{11}$/.test(text),
  isSmsCodeAvailable: (text: string) => /^\d{4}$/.test(text),
  /** A number that a person in this country can have. */
  isMobile: (text: string) => /^1[3-9]\d{9}$/.test(text),
  /** Enough to recognise one's own number by, not enough to give it away. */
  mask: (phone: string | number) => String(phone).replace(/^(\d{3})\d{5}(?=\d)/, '$1*****'),
}
