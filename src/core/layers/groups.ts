import L from 'leaflet'

export const createLayer = () => L.layerGroup()

/** Comes and goes as one, and can be brought to the front. */
export const createFeatureGroupLayer = () => L.featureGroup()

export const clearLayer = (group: L.LayerGroup) => group.clearLayers()
