import type { RouteRecordRaw } from 'vue-router'

export const heidengRoutes: RouteRecordRaw[] = []
