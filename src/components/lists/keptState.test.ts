import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, nextTick, ref } from 'vue'
import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept, useKeptState } from './keptState'

const useList = moduleStore('SomeList', {
  list: field('SET_LIST', notKept),
})

const List = defineComponent({
  setup() {
    const box = ref<HTMLElement>()
    return { box, ...useKeptState<{ rows: number[] }>(useList().list, useList().SET_LIST, box) }
  },
  template: '<div ref="box" />',
})

it('a list is as it was for the return from a detail, and new for every other visit', async () => {
  const first = mount(List)
  expect(first.vm.kept).toBeUndefined()
  first.element.scrollTop = 120
  first.vm.keep({ rows: [1, 2] })
  first.unmount()

  const second = mount(List)
  await nextTick()
  expect(second.vm.kept).toMatchObject({ rows: [1, 2] })
  expect(second.element.scrollTop).toBe(120)
  second.unmount()

  expect(mount(List).vm.kept).toBeUndefined()
})
