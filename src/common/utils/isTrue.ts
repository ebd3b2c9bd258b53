/** A flag as services send it: as one, as a text or as a number. */
export const isTrue = (flag: unknown) => ['true', '1'].includes(String(flag))
