export { default as FaceCurve } from './face/FaceCurve.vue'
export { default as FaceDetail } from './face/FaceDetail.vue'
export { default as FaceList } from './faces/FaceList.vue'
