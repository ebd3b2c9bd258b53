/*
 * Checks the query of the experts' screen in both directions: `expertsPath` writes all codes and
 * the chosen index, turning numbers into text, and `typeBehind` reads one code back.
 */
import { expect, it } from 'vitest'
import { expertsPath, typeBehind, typesChosen } from './asked'

it('hands over the place and the codes of all types', () => {
  const types = ['TF', 7, 'FZS', 'CK'].map((indexCode) => ({ indexCode }))
  const query = new URLSearchParams(expertsPath('9001', types, 3).split('?')[1])
  expect([...query]).toEqual([
    ['orgCode', '9001'],
    ['index', '3'],
    ['list', '["TF","7","FZS","CK"]'],
  ])
})

// Index 1 of the list gives 12 as text. An index past the end or missing, broken JSON or a list
// that is no array gives no type instead of throwing.
it.each([
  [{ list: '["CK",12]', index: '1' }, ['12']],
  [{ list: '["CK",12]', index: '2' }, []],
  [{ list: '["CK",12]' }, []],
  [{ list: '["CK",1', index: '0' }, []],
  [{ list: '"CK"', index: '0' }, []],
  [{}, []],
])('finds the type behind a bar in %o: %o', (query, types) => expect(typeBehind(query)).toEqual(types))

it.each([
  [{ type: 'CK' }, ['CK']],
  [{ type: ['WS', 'CK'] }, ['WS', 'CK']],
  [{ type: '' }, []],
  [{}, []],
])('finds the types that were chosen in %o: %o', (query, types) => expect(typesChosen(query)).toEqual(types))
