/** The only page that needs nothing of the app: it shows why the app could not start. */
export function showStartProblem(reason: string) {
  const page = document.createElement('main')
  page.className = 'start-problem'
  const [title, text, button] = ['h1', 'p', 'button'].map((tag) => page.appendChild(document.createElement(tag)))
  if (title) title.textContent = '应用未能启动'
  if (text) text.textContent = reason
  if (button) {
    button.textContent = '重试'
    button.addEventListener('click', () => window.location.reload())
  }
  document.querySelector('#app')?.replaceChildren(page)
}
