/*
 * Takes its routes wholly from the shared legal screens, made for '中心端'.
 */
import { legalRoutes } from '@/components/legal/entries'

export const routes = [...legalRoutes('中心端')]
