/*
 * Names the module and its host settings, which index.ts joins into the module's definition.
 */
import { moduleHandle } from '@/common/config/module'

export const basicInfoEditing = moduleHandle('煤矿基本信息编辑', 'MINE_BASIC_INFO_EDIT_JAVA')

export const hosts = {
  mineBasicInfoEditLocation: 'mineBasicInfoMine_edit_java_host',
  minePicInfoLocation: 'mineBasicInfoMine_pic_java',
}
