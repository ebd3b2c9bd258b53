/** What the list is narrowed by; a filter that isn't set is never sent. */
export interface Filters {
  monitorName?: string
  level?: string
  startTime?: string
  endTime?: string
}
export const noFilters = (): Filters => ({})
