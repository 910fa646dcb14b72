import { clamp, range } from 'es-toolkit';

import { env } from '@/env';

export const TILE = 256;
const LAST_LATITUDE = 85.05;

export interface MapFrame {
  lat: number;
  lng: number;
  width: number;
  height: number;
  zoom: number;
}

/** Where a point lies on the flat map of a zoom level, from its top left corner. */
function project(lat: number, lng: number, size: number) {
  const sine = Math.sin((clamp(lat, -LAST_LATITUDE, LAST_LATITUDE) * Math.PI) / 180);
  return {
    x: ((lng + 180) / 360) * size,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * size,
  };
}

const tilesBetween = (start: number, length: number) =>
  range(Math.floor(start / TILE), Math.floor((start + length - 1) / TILE) + 1);

/** The tiles that cover a frame round a point. East of the date line the map begins again. */
export function tilesAround({ lat, lng, width, height, zoom: wanted }: MapFrame) {
  if (![lat, lng].every(Number.isFinite) || width <= 0 || height <= 0) return [];
  const zoom = Math.round(wanted);
  const side = 2 ** zoom;
  const centre = project(lat, lng, TILE * side);
  const [left, top] = [centre.x - width / 2, centre.y - height / 2];
  const rows = tilesBetween(top, height).filter((row) => row >= 0 && row < side);
  return tilesBetween(left, width).flatMap((column) =>
    rows.map((row) => ({
      key: `${zoom}/${column}/${row}`,
      uri: `${env.mapTilesBaseUrl}${zoom}/${((column % side) + side) % side}/${row}.png`,
      left: Math.round(column * TILE - left),
      top: Math.round(row * TILE - top),
    })),
  );
}
