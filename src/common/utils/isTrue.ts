/** A flag as services send it: as one, as a text or as a number. "false" is no yes. */
export const isTrue = (flag: unknown) => ['true', '1'].includes(String(flag))
