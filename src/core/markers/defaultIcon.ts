import L from 'leaflet'
import iconUrl from 'leaflet/dist/images/marker-icon.png'
import iconRetinaUrl from 'leaflet/dist/images/marker-icon-2x.png'
import shadowUrl from 'leaflet/dist/images/marker-shadow.png'

// Left alone, the map looks for its pin beside its style sheet, where a build doesn't have it.
Reflect.deleteProperty(L.Icon.Default.prototype, '_getIconUrl')
L.Icon.Default.mergeOptions({ iconUrl, iconRetinaUrl, shadowUrl })
