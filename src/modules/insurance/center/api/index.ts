export type { Figure, Id, Text } from './calls'
export * from './choices'
export * from './orders'
export * from './user'
