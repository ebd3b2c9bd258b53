/** The choice after a tap: a row that was chosen leaves it, any other joins. Ids come as numbers or as text. */
export function toggled<Row extends object>(chosen: Row[], row: Row, key: keyof Row) {
  const others = chosen.filter((other) => String(other[key]) !== String(row[key]))
  return others.length < chosen.length ? others : [...chosen, row]
}
