import { moduleHandle } from '@/common/config/module'

export const centerPeople = moduleHandle('人员定位', 'RY_JAVA')
