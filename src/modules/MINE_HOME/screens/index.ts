export { default as MinHomeTab } from './MinHomeTab.vue'
export { default as ToDoList } from './ToDoList.vue'
