/*
 * Builds the web page of the map with nearby posts and places, where posts gather in clusters and
 * places stay single dots. The app steers it through `window.CQ`, and the page answers with
 * `tell`. Both `setPosts` and `setPlaces` take a complete list and go through `show`, which
 * compares it with the markers in `known` and changes just the difference. `choose` replaces the
 * shared `chosen`, from which posts take their look, so it also redraws the post chosen before.
 * The member's own marker and the pin exist from the start and join the map when first needed.
 */
import clusterScript from 'leaflet.markercluster/dist/leaflet.markercluster.js' with { type: 'text' };

import { mapPage } from './mapPage';

import clusterStyle from 'leaflet.markercluster/dist/MarkerCluster.css' with { type: 'text' };

/**
 * Markers are shifted by half their size, so a chosen post grows from 46 to 58px around its point.
 * The pin is a 30px box whose one sharp corner, bottom left, is turned to point down. That corner
 * then lies about 21px, or 71% of the box, below the centre, so moving up by 50% and 71% puts the
 * tip on the position. The translation must stand before the rotation, or it would follow the
 * turned axes.
 */
const STYLE = `
  .post, .cluster, .place { position: absolute; box-sizing: border-box; transform: translate(-50%, -50%);
    display: flex; align-items: center; justify-content: center; box-shadow: 0 2px 6px rgba(0, 0, 0, 0.35); }
  .post { width: 46px; height: 46px; padding: 3px; border: 3px solid #FFFFFF; border-radius: 14px; overflow: hidden;
    font: 600 9px/1.1 sans-serif; color: #FFFFFF; background: #0B0B0B; }
  .post img { position: absolute; width: 100%; height: 100%; object-fit: cover; }
  .post.chosen { width: 58px; height: 58px; border-color: #DC001E; }
  .cluster { width: 46px; height: 46px; border: 3px solid #FFFFFF; border-radius: 50%; font: 700 15px sans-serif;
    color: #FFFFFF; background: #DC001E; }
  .place { width: 20px; height: 20px; border: 3px solid #FFFFFF; border-radius: 50%; background: #0B0B0B; }
  .pin { position: absolute; box-sizing: border-box; width: 30px; height: 30px; border: 3px solid #FFFFFF;
    border-radius: 50% 50% 50% 0; background: #DC001E; box-shadow: 0 2px 6px rgba(0, 0, 0, 0.35);
    transform: translate(-50%, -121%) rotate(-45deg); }
  .me { position: absolute; box-sizing: border-box; width: 18px; height: 18px; transform: translate(-50%, -50%);
    border: 3px solid #FFFFFF; border-radius: 50%; background: #2F6FED; box-shadow: 0 0 0 6px rgba(47, 111, 237, 0.25); }
`;

/**
 * In `show`, an item whose look changed counts as gone and must leave `known` before the loop, or
 * its id would be found there and the new marker skipped. A repeated id in one list is drawn once.
 * `places` gets `addLayers` and `removeLayers` of its own so that both kinds can share `show`.
 * `tellTap` moves the event's time from the page's clock to the wall clock: handled at 5000 ms for
 * a tap at 4700, it reports 300 ms ago. `choose` sets `chosen` before redrawing, because
 * `drawPost` reads it.
 */
const SCRIPT = `
  const icon = (html) => L.divIcon({ html, className: '', iconSize: [0, 0] });
  const posts = L.markerClusterGroup({
    showCoverageOnHover: false,
    maxClusterRadius: 46,
    iconCreateFunction: (cluster) => icon(element('cluster', String(cluster.getChildCount()))),
  }).addTo(map);
  const places = L.layerGroup().addTo(map);
  places.addLayers = (markers) => markers.forEach((marker) => places.addLayer(marker));
  places.removeLayers = (markers) => markers.forEach((marker) => places.removeLayer(marker));
  const me = L.marker([0, 0], { icon: icon(element('me')), interactive: false });
  // The chosen place may be one without a marker, such as an address.
  const pin = L.marker([0, 0], { icon: icon(element('pin')), interactive: false, zIndexOffset: 1000 });
  const known = { posts: new Map(), places: new Map() };
  let chosen = {};

  // A busy phone tells late of a tap.
  const tellTap = (message, { originalEvent }) =>
    tell({ ...message, at: Date.now() - performance.now() + originalEvent.timeStamp });
  const drawPost = ({ id, thumb, content }) =>
    icon(element(chosen.postId === id ? 'post chosen' : 'post', picture(thumb) || [...content].slice(0, 24).join('') || '●'));
  const drawPlace = () => icon(element('place'));
  const lookOf = ({ id, lat, lng, thumb, content }) => JSON.stringify([id, lat, lng, thumb, content]);
  // Markers that stay as they are are left alone, so nothing flickers after a drag.
  const show = (kind, layer, items, draw, type, zIndexOffset = 0) => {
    const looks = new Set(items.map(lookOf));
    const gone = [...known[kind]].filter(([, { item }]) => !looks.has(lookOf(item)));
    const added = [];
    gone.forEach(([id]) => known[kind].delete(id));
    for (const item of items) {
      if (known[kind].has(item.id)) continue;
      const marker = L.marker([item.lat, item.lng], { icon: draw(item), keyboard: false, zIndexOffset });
      marker.on('click', (event) => tellTap({ type, id: item.id }, event));
      known[kind].set(item.id, { marker, item });
      added.push(marker);
    }
    // Thousands at once take the clusters a moment, and one by one several seconds.
    layer.removeLayers(gone.map(([, { marker }]) => marker));
    layer.addLayers(added);
  };
  const redrawPost = (id) => {
    const { marker, item } = known.posts.get(id) || {};
    if (marker) marker.setIcon(drawPost(item)).setZIndexOffset(id === chosen.postId ? 1000 : 0);
  };

  map.on('click', (event) => tellTap({ type: 'blank' }, event));
  // A window that changes its size also ends in "moveend".
  map.on('dragstart zoomstart', () => tell({ type: 'steered' }));
  map.on('moveend', () => {
    const { lat, lng } = map.getCenter().wrap();
    const radiusKm = map.distance(map.getCenter(), map.getBounds().getNorthEast()) / 1000;
    tell({ type: 'moved', lat, lng, radiusKm });
  });
  window.CQ = {
    center: (lat, lng, zoom) => map.setView([lat, lng], zoom),
    setPosts: (items) => show('posts', posts, items, drawPost, 'tap'),
    setPlaces: (items) => show('places', places, items, drawPlace, 'place', -1000),
    choose(next) {
      const before = chosen;
      chosen = next;
      [before, next].forEach(({ postId }) => redrawPost(postId));
      if (next.place) pin.setLatLng([next.place.lat, next.place.lng]).addTo(map);
      else pin.remove();
    },
    setMe: (lat, lng) => me.setLatLng([lat, lng]).addTo(map),
  };
`;

/**
 * Nearby posts and places: `setPosts`, `setPlaces`, `choose` (a `postId` or a `place`), `setMe` and `center`.
 * It tells of "steered" (by hand or by a call), "moved", "tap" (a post), "place" and "blank".
 * The last three are taps, and say `at` what time.
 */
export const MAP_HTML = mapPage({
  script: SCRIPT,
  style: STYLE,
  library: { script: clusterScript, style: clusterStyle },
});
