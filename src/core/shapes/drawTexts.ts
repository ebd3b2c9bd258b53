/** What the drawing plugin writes on its tools and beside the finger. */
export const drawTexts = {
  draw: {
    toolbar: {
      actions: { title: '取消绘制', text: '取消' },
      finish: { title: '完成绘制', text: '完成' },
      undo: { title: '删除最后一点', text: '删除最后一点' },
      buttons: {
        polyline: '绘制折线',
        polygon: '绘制多边形',
        rectangle: '绘制矩形',
        circle: '绘制圆',
        marker: '绘制点',
        circlemarker: '绘制圆点',
      },
    },
    handlers: {
      circle: { tooltip: { start: '按住并拖动绘制圆' }, radius: '半径' },
      circlemarker: { tooltip: { start: '点击地图放置圆点' } },
      marker: { tooltip: { start: '点击地图放置点' } },
      polygon: {
        tooltip: { start: '点击开始绘制多边形', cont: '点击继续绘制多边形', end: '点击第一点完成绘制多边形' },
      },
      polyline: {
        error: '线段不能相交！',
        tooltip: { start: '点击开始绘制线', cont: '点击继续绘制线', end: '点击最后一点完成绘制线' },
      },
      rectangle: { tooltip: { start: '按住并拖动绘制矩形' } },
      simpleshape: { tooltip: { end: '松开完成绘制' } },
    },
  },
  edit: {
    toolbar: {
      actions: {
        save: { title: '保存修改', text: '保存' },
        cancel: { title: '取消编辑，放弃所有修改', text: '取消' },
        clearAll: { title: '删除所有图形', text: '全部删除' },
      },
      buttons: {
        edit: '编辑图形',
        editDisabled: '没有可编辑的图形',
        remove: '删除图形',
        removeDisabled: '没有可删除的图形',
      },
    },
    handlers: {
      edit: { tooltip: { text: '拖动节点修改图形', subtext: '点击取消可撤销修改' } },
      remove: { tooltip: { text: '点击要删除的图形' } },
    },
  },
}
