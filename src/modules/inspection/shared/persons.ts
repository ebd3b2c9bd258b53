/** Somebody underground, as the mine's person-location system knows him. */
export interface LocatedPerson {
  psPersonName?: string
  psMineEntertime?: string
  psPersonPost?: string | null
  psPersonDept?: string | null
}
