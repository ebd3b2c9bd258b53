import type { RouteRecordRaw } from 'vue-router'

export const keyEquipmentRoutes: RouteRecordRaw[] = []
