/*
 * Builds the web page of the live map, on which each person is a marker with a face, a name and a
 * circle for the accuracy. The app sends the full list of people to `setPeople`; whoever is
 * missing from it is removed, and the others are added or moved. The script keeps the markers by
 * id in `shown`, and two modes decide where the map looks: `showsAll` fits everybody in, and
 * `followed` keeps one person in the middle. A touch ends the first, a drag the second.
 */
import { mapPage } from './mapPage';

/** Somebody, or something, on the live map. */
export interface MapPerson {
  /**
   * Must stay the same between updates, as it is what ties a person to an existing marker.
   */
  id: string;
  name: string;
  avatar?: string;
  lat: number;
  lng: number;
  /**
   * Becomes the radius of the circle; null or nothing gives 0, so no circle is seen.
   */
  accuracyM?: number | null;
  /** Marks the member's own. */
  me: boolean;
}

/**
 * The icon has no size of its own, so `.person` places itself: half its width to the left and 22px
 * up, which is half of the 44px face. The face is then centred on the position and the name hangs
 * below it.
 */
const STYLE = `
  .person { position: absolute; display: flex; flex-direction: column; align-items: center; width: 140px;
    transform: translate(-50%, -22px); }
  .face { box-sizing: border-box; width: 44px; height: 44px; border: 3px solid #1E9E5A; border-radius: 50%;
    overflow: hidden; display: flex; align-items: center; justify-content: center; font-weight: 700;
    font-size: 17px; color: #0B0B0B; background: #FFFFFF; box-shadow: 0 2px 6px rgba(0, 0, 0, 0.35); }
  .me .face { border-color: #DC001E; }
  .face img { width: 100%; height: 100%; object-fit: cover; }
  .name { position: relative; max-width: 130px; margin-top: 3px; padding: 1px 7px; border-radius: 9px; overflow: hidden;
    text-overflow: ellipsis; white-space: nowrap; font-weight: 600; color: #0B0B0B; background: #FFFFFF; }
`;

/**
 * `fit` clears `followed`, so `setPeople` remembers the choice first and focuses again afterwards.
 * Faces are redrawn only when name, avatar or `me` changed, while positions are set on each
 * update. `partNames` resets a name before measuring it, or an earlier shift would count twice.
 * Three names at 100 to 120px over the same spot get shifts of 0, 20 and 40: the third first
 * clears the one ending at 120, then the shifted one ending at 140. It runs again after a zoom,
 * which changes the distances on screen.
 */
const SCRIPT = `
  const shown = new Map();
  let isPlaced = false;
  // It shows everybody, wherever they go, until the member touches it.
  let showsAll = true;
  map.getContainer().addEventListener('pointerdown', () => (showsAll = false));
  // Whom the map keeps in its middle, until the member moves it.
  let followed;
  map.on('dragstart', () => (followed = undefined));
  const draw = ({ name, avatar, me }) => {
    const face = element('face', picture(avatar) || (name || '?').replace('@', '').charAt(0).toUpperCase());
    const html = element(me ? 'person me' : 'person', face, ...(name ? [element('name', name)] : []));
    return L.divIcon({ html, className: '', iconSize: [0, 0] });
  };
  const show = (person) => {
    const { id, lat, lng, accuracyM, me } = person;
    const look = JSON.stringify([person.name, person.avatar, me]);
    const known = shown.get(id) || {
      look,
      marker: L.marker([lat, lng], { keyboard: false, icon: draw(person) }).addTo(map),
      circle: L.circle([lat, lng], { radius: 0, stroke: false, fillOpacity: 0.15, interactive: false }).addTo(map),
    };
    known.marker.setLatLng([lat, lng]);
    known.circle.setLatLng([lat, lng]).setRadius(accuracyM || 0).setStyle({ fillColor: me ? '#DC001E' : '#1E9E5A' });
    if (known.look !== look) known.marker.setIcon(draw(person));
    shown.set(id, { ...known, look });
  };
  // Somebody at a place shares its spot, so names that would cover each other stand one under the other.
  const partNames = () => {
    const taken = [];
    for (const { marker } of shown.values()) {
      const name = marker.getElement().querySelector('.name');
      if (!name) continue;
      name.style.top = 0;
      const { left, right, top, bottom } = name.getBoundingClientRect();
      const beside = taken.filter((other) => left < other.right && right > other.left);
      let down = 0;
      for (const other of beside.sort((a, b) => a.top - b.top))
        if (top + down < other.bottom && bottom + down > other.top) down = other.bottom - top;
      name.style.top = down + 'px';
      taken.push({ left, right, top: top + down, bottom: bottom + down });
    }
  };
  map.on('zoomend', partNames);
  window.CQ = {
    setPeople(people) {
      const ids = people.map(({ id }) => id);
      for (const [id, { marker, circle }] of shown) {
        if (ids.includes(id)) continue;
        marker.remove();
        circle.remove();
        shown.delete(id);
      }
      people.forEach(show);
      const chosen = followed;
      if (showsAll || !isPlaced) CQ.fit();
      // Somebody may be chosen before anybody's first position.
      if (chosen !== followed) CQ.focus(chosen);
      partNames();
      if (shown.has(followed)) map.panTo(shown.get(followed).marker.getLatLng());
    },
    fit() {
      if (shown.size === 0) return;
      const points = [...shown.values()].map(({ marker }) => marker.getLatLng());
      map.fitBounds(L.latLngBounds(points), { padding: [60, 60], maxZoom: 16, animate: isPlaced });
      isPlaced = true;
      showsAll = true;
      followed = undefined;
    },
    focus(id) {
      const person = shown.get(id);
      followed = id;
      showsAll = false;
      if (person) map.setView(person.marker.getLatLng(), Math.max(map.getZoom(), 16));
    },
  };
`;

/** One marker for each person: `setPeople` (`MapPerson[]`), `fit` and `focus` (an id). */
export const LIVE_MAP_HTML = mapPage({ script: SCRIPT, style: STYLE });
