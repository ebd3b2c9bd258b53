/*
 * Turns a title and rows of values into a workbook with a single sheet. The sheet is written as
 * XML text, and officeFile packs it with the workbook and the relation `r1` that ties the two
 * together.
 */
import { escaped, linkTo, officeFile, RELATIONS } from './officeFile'

const SHEET = 'http://schemas.openxmlformats.org/spreadsheetml/2006/main'

/**
 * Text stands inline in its cell, so the file needs no table of shared strings; numbers stay
 * numbers to calculate with.
 */
const cell = (value: string | number) =>
  typeof value === 'number' ? `<c><v>${value}</v></c>` : `<c t="inlineStr"><is><t>${escaped(value)}</t></is></c>`

/** A spreadsheet of one table, whose first column has room for names. */
export function xlsx(title: string, rows: (string | number)[][]) {
  const lines = rows.map((row) => `<row>${row.map(cell).join('')}</row>`)
  return officeFile(
    'spreadsheetml.sheet',
    { 'xl/workbook.xml': 'spreadsheetml.sheet.main', 'xl/worksheets/sheet1.xml': 'spreadsheetml.worksheet' },
    {
      'xl/workbook.xml': `<workbook xmlns="${SHEET}" xmlns:r="${RELATIONS}"><sheets><sheet name="${escaped(title)}" sheetId="1" r:id="r1"/></sheets></workbook>`,
      'xl/_rels/workbook.xml.rels': linkTo('worksheet', 'worksheets/sheet1.xml'),
      'xl/worksheets/sheet1.xml': `<worksheet xmlns="${SHEET}"><cols><col min="1" max="2" width="30" customWidth="1"/></cols><sheetData>${lines.join('')}</sheetData></worksheet>`,
    },
  )
}
