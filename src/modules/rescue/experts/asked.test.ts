import { expect, it } from 'vitest'
import { typeBehind, typesChosen } from './asked'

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
