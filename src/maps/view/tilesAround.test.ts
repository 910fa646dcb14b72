/*
 * Checks which tiles `tilesAround` asks for at the edges of the world map, with a rounded zoom and
 * without a valid place.
 */
import { tilesAround } from './tilesAround';

/**
 * At zoom 3 the world is 8 tiles or 2048 points wide. With `lng` 180 the frame spans 1928 to 2167,
 * hence columns 7 and 8, and 8 wraps to 0.
 */
const frame = { lat: 0, lng: 0, width: 240, height: 130, zoom: 3 };
const addresses = (changes: object) =>
  tilesAround({ ...frame, ...changes }).map(({ uri }) => uri.split('/').slice(-3).join('/'));

it.each([
  [
    'joins the two ends of the map at the date line',
    { lng: 180 },
    ['3/7/3.png', '3/7/4.png', '3/0/3.png', '3/0/4.png'],
  ],
  ['asks for nothing beyond a pole', { lat: 89, lng: 22.5 }, ['3/4/0.png']],
  ['rounds the zoom', { lat: 10, lng: 5, zoom: 0.5, width: 10, height: 10 }, ['1/1/0.png']],
  ['draws no tile without a place', { lat: Number.NaN }, []],
])('%s', (_name, changes, expected) => expect(addresses(changes)).toEqual(expected));
