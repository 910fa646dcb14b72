import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { distanceKm } from './distanceKm';
import { nearbyPosts, postPlace } from './nearbyApi';

const sandbox = setUpSandbox();
const MILAN = { lat: 45.4642, lng: 9.19 };

it('finds the posts round a point, and leaves out those whose coordinates are texts', async () => {
  await signInAs(sandbox, 'ava');
  const posts = await nearbyPosts({ ...MILAN, radiusKm: 450 });
  expect(posts).toContainEqual(expect.objectContaining({ id: '601', author: expect.any(Object) }));
  expect(await sandbox.requests('GET post/nearby')).toMatchObject([
    { query: { lat: '45.4642', lon: '9.1900', radiusKm: '300', days: '30' } },
  ]);

  await sandbox.answer('GET post/nearby', { data: { items: [{ id: 1, lat: '45.1', lng: 9 }] } });
  expect(await nearbyPosts({ ...MILAN, radiusKm: 1 })).toEqual([]);
});

it('knows where a post was made, unless it has no place', async () => {
  await signInAs(sandbox, 'ava');
  expect(await postPlace('601')).toEqual({ lat: expect.any(Number), lng: expect.any(Number) });
  await sandbox.answer('GET post/:id', { data: { place: { lat: null, lng: 9 } } });
  expect(await postPlace('601')).toBeNull();
});

it('measures as the crow flies', () => {
  expect(Math.round(distanceKm(MILAN, { lat: 41.8967, lng: 12.4822 }))).toBe(477);
});
