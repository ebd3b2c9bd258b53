/*
 * Checks that acceptedList gives an empty list where the body is null or its data is no list.
 */
import type { AxiosResponse } from 'axios'
import { expect, it } from 'vitest'
import { acceptedList } from './api'

it.each([
  [{ code: 0, data: [1] }, [1]],
  [{ code: 0, data: {} }, []],
  [null, []],
])('finds the rows of the accepted answer %j', async (body, rows) => {
  expect(await acceptedList(Promise.resolve({ data: body } as AxiosResponse))).toEqual(rows)
})
