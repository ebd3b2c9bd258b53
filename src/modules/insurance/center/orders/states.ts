/** How far an order has come. */
export const orderStates: Record<string, string> = {
  待审核: 'var(--danger)',
  待服务: 'var(--warn)',
  正在服务: 'var(--accent-strong)',
  服务完成: 'var(--good)',
}
