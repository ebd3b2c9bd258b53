import { moduleHandle } from '@/common/config/module'

export const centerPeople = moduleHandle('人员定位', 'RY_JAVA')

export const hosts = { personLocation: 'person_host_java' }
