interface Named {
  name?: string
  shortName?: string
  children?: Named[] | null
}

/** The areas as a picker calls them: not every one has a short name. */
export const shortNamed = <Area extends Named>(areas: Area[]): Area[] =>
  areas.map((area) => ({
    ...area,
    shortName: area.shortName || area.name,
    children: area.children && shortNamed(area.children),
  }))
