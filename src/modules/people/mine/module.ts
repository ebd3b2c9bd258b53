import { moduleHandle } from '@/common/config/module'

export const minePeople = moduleHandle('人员定位', 'PEOPLE_MINE')

export const hosts = { peopleLocation: 'peopleMine_host_java' }
