export { default as CameraList } from './CameraList.vue'
