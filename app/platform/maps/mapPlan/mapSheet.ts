/** What the library's own style sheet says about the parts that are used; as a file it would delay every page. */
const sheet = document.createElement('style');
sheet.textContent = `
.leaflet-container { position: relative; overflow: hidden; outline-offset: -3px; -webkit-tap-highlight-color: transparent; }
.leaflet-container.leaflet-touch-drag.leaflet-touch-zoom { touch-action: none; }
.leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-layer, .leaflet-image-layer { position: absolute; left: 0; top: 0; }
.leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-image-layer { user-select: none; pointer-events: none; }
.leaflet-container img.leaflet-tile { max-width: none; max-height: none; mix-blend-mode: plus-lighter; }
.leaflet-tile { visibility: hidden; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-control-container { display: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab { cursor: grabbing; }`;
document.head.append(sheet);
