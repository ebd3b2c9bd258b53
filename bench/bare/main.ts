/*
 * Mounts BarePage with axios, Pinia and a router of one route, as the yardstick for the app's
 * start.
 */
import axios from 'axios'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import { createRouter, createWebHashHistory } from 'vue-router'
import BarePage from './BarePage.vue'

const router = createRouter({ history: createWebHashHistory(), routes: [{ path: '/', component: BarePage }] })

createApp(BarePage).provide('client', axios.create()).use(createPinia()).use(router).mount('#app')
