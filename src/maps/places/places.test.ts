/*
 * Checks the place helpers from labels to requests, using the sandboxed service and the fake
 * device. Besides the returned values it reads back the queries that were sent, since rounding,
 * language codes and limits show up there.
 */
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { currentPosition } from './devicePosition';
import { openInMaps } from './openMaps';
import { categoryIcon, distanceLabel } from './placeLabels';
import { getPlace, getPlacePosts, mapPlaces, nearbyPlaces, searchPlaces, selectPlace } from './placesApi';

const sandbox = setUpSandbox();
/**
 * Has five decimals on purpose, so that the request below can show the cut to four.
 */
const MILAN = { lat: 45.46421, lng: 9.18951, accuracyM: 5 };

it.each([
  [undefined, ''],
  [0, '10 m'],
  [15, '20 m'],
  [999, '1000 m'],
  [1049, '1.0 km'],
  [9999, '10.0 km'],
  [12_500, '13 km'],
])('writes a distance of %s as "%s"', (metres, label) => expect(distanceLabel(metres)).toBe(label));

it.each([
  ['Parking', 'sun'],
  ['bus_station', 'navigation'],
  ['barber', 'coffee'],
  ['music_school', 'film'],
  [undefined, 'map-pin'],
])('draws %s as %s', (category, icon) => expect(categoryIcon(category)).toBe(icon));

it('finds a place, stores it, and gives its page and its posts', async () => {
  await signInAs(sandbox, 'ava');
  // 'cn' is the app's code, and the query further down must carry 'zh' instead.
  const [nearest] = await nearbyPlaces(MILAN, 'cn');
  expect(nearest).toMatchObject({ countryCode: 'IT', distanceM: expect.any(Number) });
  const [street] = await searchPlaces('solferino 12');
  expect(street).toMatchObject({ name: 'Via Solferino 12', id: undefined });

  // A searched street has no id yet. Storing it by its `providerId` gives the id that the page and
  // the posts are asked for with.
  const stored = await selectPlace({ providerId: street?.providerId });
  expect(await getPlace(stored?.id ?? '')).toMatchObject({ name: 'Via Solferino 12' });
  expect(await getPlacePosts(stored?.id ?? '')).toEqual({ items: [], hasMore: false });
  expect((await sandbox.requests('GET geo/places/nearby')).map(({ query }) => query)).toEqual([
    { lat: '45.4642', lon: '9.1895', lang: 'zh' },
  ]);
  // Without a nearby position, neither `lat` nor `lon` is in the query.
  expect((await sandbox.requests('GET geo/places/search')).map(({ query }) => query)).toEqual([
    { q: 'solferino 12', lang: 'en' },
  ]);
});

it('keeps to the radius that the service takes, and to places that can be drawn', async () => {
  await signInAs(sandbox, 'ava');
  // Just the first can be drawn: its text latitude is read as a number and its unreadable count
  // becomes 0. The second has no latitude and the third no id.
  const items = [
    { id: 7, name: 'A', lat: '45.1', lng: 9, postsCount: 'x' },
    { id: 8, lat: null, lng: 9 },
    { lat: 1, lng: 1 },
  ];
  await sandbox.answer('GET geo/places/map', { data: { items } });
  expect(await mapPlaces(45, 9, 0.4)).toMatchObject([{ id: '7', lat: 45.1, postsCount: 0 }]);
  await mapPlaces(45, 9, 300.6);
  // 0.4 rounds to 0 and is raised to 1; 300.6 rounds to 301 and is cut to 300.
  expect((await sandbox.requests('GET geo/places/map')).map(({ query }) => query.radiusKm)).toEqual([
    '1',
    '300',
  ]);
});

it('asks for the position only when it may, and tells a refusal for good from a plain one', async () => {
  for (const name of ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'])
    device.permissions.set(name, 'never_ask_again');
  // The same blocked permission gives null when silent and an error when asking.
  expect(await currentPosition(false)).toBeNull();
  await expect(currentPosition(true)).rejects.toMatchObject({ message: 'LOCATION_BLOCKED', blocked: true });
});

it('hands a place to the map app, or to a page when there is none', async () => {
  await openInMaps({ lat: 45.5, lng: 9, name: 'Café & Bar' });
  // The exact list also proves that the web page wasn't opened after the app took the link. The
  // name is encoded, so its "&" and spaces can't break the address.
  expect(device.links.opened).toEqual(['geo:45.5,9?q=45.5,9(Caf%C3%A9%20%26%20Bar)']);
});
