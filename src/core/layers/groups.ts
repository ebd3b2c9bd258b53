import L from 'leaflet'

export const createLayer = () => L.layerGroup()

/** Comes and goes as one, and can be brought to the front. */
export const createFeatureGroupLayer = () => L.featureGroup()

export const clearLayer = (group: L.LayerGroup) => group.clearLayers()

export const deleteLayer = (layer: L.Layer) => layer.remove()

/** With all digits: the usual six decimals move a point by up to a hand's breadth. */
export const layerToGeoJson = (layer: L.Marker | L.CircleMarker | L.Polyline | L.LayerGroup) => layer.toGeoJSON(false)
