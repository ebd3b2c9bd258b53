/** The choice after a tap on a row: a chosen row is taken out, any other is added. Ids come as numbers or as text. */
export function toggled<Row extends object>(chosen: Row[], row: Row, key: keyof Row) {
  const others = chosen.filter((other) => String(other[key]) !== String(row[key]))
  return others.length < chosen.length ? others : [...chosen, row]
}
