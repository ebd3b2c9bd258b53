/** How far an order has come. */
export const orderStates: Record<string, string> = {
  待审核: '#f15a4a',
  待服务: '#ffb40c',
  正在服务: '#129bf5',
  服务完成: '#00be8d',
}
