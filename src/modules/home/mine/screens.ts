export { default as MinHomeTab } from './overview/MinHomeTab.vue'
export { default as ToDoList } from './tasks/ToDoList.vue'
