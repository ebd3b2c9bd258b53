/*
 * Joins the tables of all sections into one lookup by id. The exports are spread, so their names
 * must be section ids, and the Record type rejects a missing one.
 */
import type { ListTable, SingleTable } from '../records/table'
import type { Section } from '../routes'
import * as enterprise from './enterprise'
import * as faces from './faces'
import * as mining from './mining'
import * as papers from './papers'
import * as units from './units'
import * as wellField from './wellField'

export const sections: Record<Section['id'], SingleTable | ListTable> = {
  ...enterprise,
  ...mining,
  ...wellField,
  ...faces,
  ...units,
  ...papers,
}
