import leafletScript from 'leaflet/dist/leaflet.js' with { type: 'text' };

import { env } from '@/env';

import leafletStyle from 'leaflet/dist/leaflet.css' with { type: 'text' };

interface Parts {
  /** What the page adds to the map. It may use `map`, `tell`, `element` and `picture`, and fills `CQ`. */
  script: string;
  style: string;
  /** The texts of further scripts and styles of the map library. */
  library?: { script: string; style: string };
}

const STYLE = `
  html, body, #map { height: 100%; margin: 0; background: #F5F0E8; }
  #map { font: 13px/1.3 sans-serif; -webkit-tap-highlight-color: transparent; }
  #credit { position: absolute; z-index: 500; right: 4px; bottom: 3px; padding: 1px 5px; border-radius: 6px;
    font: 10px sans-serif; color: #0B0B0B; background: rgba(255, 255, 255, 0.8); pointer-events: none; }
`;

// What comes from outside enters the page as text and as picture addresses, never as markup.
const SCRIPT = `
  let isReady = false;
  const tell = (message) => isReady && window.ReactNativeWebView?.postMessage(JSON.stringify(message));
  const element = (className, ...children) => {
    const made = document.createElement('div');
    made.className = className;
    made.append(...children);
    return made;
  };
  // Pictures that have failed. The app says when to try them again.
  const lost = new Set();
  const lose = (image) => {
    lost.add(image);
    tell({ type: 'lost' });
  };
  window.loadLost = () => {
    const images = [...lost];
    lost.clear();
    for (const image of images) if (image.isConnected) image.src = image.src;
  };
  const picture = (address) => {
    if (!/^https?:/i.test(address || '')) return '';
    const made = document.createElement('img');
    made.alt = '';
    made.src = address;
    made.onload = () => (made.style.visibility = '');
    made.onerror = () => {
      made.style.visibility = 'hidden';
      lose(made);
    };
    return made;
  };
  const map = L.map('map', {
    zoomControl: false,
    attributionControl: false,
    worldCopyJump: true,
    minZoom: 2,
    trackResize: false,
  });
  L.tileLayer(${JSON.stringify(`${env.mapTilesBaseUrl}{z}/{x}/{y}.png`)}, { maxZoom: 19 })
    .on('tileerror', ({ tile }) => lose(tile))
    .addTo(map);
  map.setView([45.4642, 9.19], 12);
`;

// A page may load before its window has a size, and nothing can be placed on a map without one.
const START = `
  new ResizeObserver(() => {
    map.invalidateSize({ animate: false });
    if (isReady || map.getSize().x === 0 || map.getSize().y === 0) return;
    isReady = true;
    tell({ type: 'ready' });
  }).observe(map.getContainer());
`;

/** A web page with a map that fills it. `window.CQ` takes the calls of `MapView`. */
export const mapPage = ({ script, style, library }: Parts) => `<!doctype html>
<html dir="ltr">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>${leafletStyle}${library?.style ?? ''}${STYLE}${style}</style>
</head>
<body>
<div id="map"></div>
<div id="credit">© OpenStreetMap</div>
<script>${leafletScript}</script>
<script>${library?.script ?? ''}</script>
<script>(() => {${SCRIPT}${script}${START}})();</script>
</body>
</html>`;
