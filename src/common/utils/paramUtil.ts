type FormFields = Record<string, string | number | boolean | undefined>

const pairs = (fields: FormFields, write: (text: string) => string) =>
  Object.entries(fields)
    .map(([key, value]) => `${write(key)}=${write(String(value ?? ''))}`)
    .join('&')

export const ParamUtil = {
  /** A form text with keys and values as they are. */
  serialize: (fields: FormFields) => pairs(fields, String),
  /** A form text as "application/x-www-form-urlencoded" wants it. */
  encodeForm: (fields: FormFields) => pairs(fields, encodeURIComponent),
}
