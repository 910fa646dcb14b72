/*
 * Checks the readers of nearbyApi against the sandbox server, the distance formula, and
 * useNearbyMap on a simulated device. No map page runs in the hook tests: the test plays its part,
 * calling onReady and passing messages to receive. State is then read from result.current, which
 * is why most steps are wrapped in act and waitFor.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { deviceLocation } from '@/platform/location';
import type { Position } from '@/platform/toPosition';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { distanceKm } from './distanceKm';
import { nearbyPosts, postPlace } from './nearbyApi';
import { useNearbyMap } from './useNearbyMap';

const sandbox = setUpSandbox();
const MILAN = { lat: 45.4642, lng: 9.19 };

it('finds the posts round a point, and leaves out those whose coordinates are texts', async () => {
  await signInAs(sandbox, 'ava');
  // The radius of 450 is above the limit, so the request has to carry 300. The longitude 9.19 goes
  // out with four decimals, as 9.1900.
  const posts = await nearbyPosts({ ...MILAN, radiusKm: 450 });
  expect(posts).toContainEqual(expect.objectContaining({ id: '601', author: expect.any(Object) }));
  expect(await sandbox.requests('GET post/nearby')).toMatchObject([
    { query: { lat: '45.4642', lon: '9.1900', radiusKm: '300', days: '30' } },
  ]);

  // Here lat is a text and lng a number. One wrong coordinate is enough to drop the whole post.
  await sandbox.answer('GET post/nearby', { data: { items: [{ id: 1, lat: '45.1', lng: 9 }] } });
  expect(await nearbyPosts({ ...MILAN, radiusKm: 1 })).toEqual([]);
});

it('knows where a post was made, unless it has no place', async () => {
  await signInAs(sandbox, 'ava');
  expect(await postPlace('601')).toEqual({ lat: expect.any(Number), lng: expect.any(Number) });
  // With only one usable coordinate the answer is null, not half a point.
  await sandbox.answer('GET post/:id', { data: { place: { lat: null, lng: 9 } } });
  expect(await postPlace('601')).toBeNull();
});

it('measures as the crow flies', () => {
  expect(Math.round(distanceKm(MILAN, { lat: 41.8967, lng: 12.4822 }))).toBe(477);
});

it('measures from where the phone is by now, once somebody looks again', async () => {
  const { result } = await renderHook(() => useNearbyMap({}), { wrapper: onScreen });
  // The route names no point, so getting ready makes the hook fetch the phone's own position.
  await act(async () => result.current.onReady());
  await waitFor(() => expect(result.current.me).toEqual(MILAN));
  await act(async () => device.app.setState('background'));
  // The phone moves while the app is in the background. The new position may come only from the
  // return to the front.
  device.location.moveTo({ latitude: 44.41, longitude: 8.93 });
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(result.current.me).toEqual({ lat: 44.41, lng: 8.93 }));
});

it('shows what its posts have become when the member comes back', async () => {
  await signInAs(sandbox, 'omar');
  const { result } = await renderHook(() => useNearbyMap({}), { wrapper: onScreen });
  // Until the page has sent a region there is no key to search with, so this message starts the
  // first search.
  await act(async () => result.current.receive({ type: 'moved', ...MILAN, radiusKm: 5 }));
  const text = () => result.current.posts.find(({ id }) => id === '605')?.content;
  await waitFor(() => expect(text()).toMatch('Pistachio'));
  const edited = { content: 'Hazelnut', files: [], link: '', postType: 'public', tagUserIds: [] };
  // The post changes on the server without the hook being told. Only the new search on return can
  // bring the new text.
  await sandbox.actAs('omar', 'PUT', '/api/post/605', edited);
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(text()).toBe('Hazelnut'));
});

it('stays where the member has moved it when the own position comes late', async () => {
  // The position is held back by hand, so that the member can steer the map before it arrives.
  const fix = Promise.withResolvers<Position>();
  jest.spyOn(deviceLocation, 'current').mockReturnValue(fix.promise);
  const { result } = await renderHook(() => useNearbyMap({}), { wrapper: onScreen });
  const call = jest.fn();
  result.current.mapRef.current = { call };
  await act(async () => result.current.onReady());
  await act(async () => result.current.receive({ type: 'steered' }));
  await act(async () =>
    fix.resolve({ latitude: 45.5, longitude: 9.2, accuracy: 5, heading: null, speed: null, timestamp: 0 }),
  );
  expect(call).toHaveBeenCalledWith('setMe', 45.5, 9.2);
  // The late position still marks the member on the map, but must not move the view.
  expect(call).not.toHaveBeenCalledWith('center', expect.anything(), expect.anything(), expect.anything());
});

it('names the place of a post that is too old for the map', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useNearbyMap({ ...MILAN, place: 'Brera', postId: 'old' }), {
    wrapper: onScreen,
  });
  // Before the first search has answered, nobody can tell whether the post is too old, so no place
  // is shown yet.
  expect(result.current.picked).toBeUndefined();
  await act(async () => result.current.receive({ type: 'moved', ...MILAN, radiusKm: 2 }));
  await waitFor(() => expect(result.current.picked).toMatchObject({ name: 'Brera', ...MILAN }));
  // Closing has to clear the selected post too, or the place from the route would come back at
  // once.
  await act(async () => result.current.dropPicked());
  expect(result.current.picked).toBeUndefined();
});

it('keeps the place that was found with a double tap, whose second tap falls on the map', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useNearbyMap({}), { wrapper: onScreen });
  const place = { ...MILAN, providerId: 'osm:1', name: 'Brera' };
  await act(async () => {
    result.current.pickResult(place);
    // The tap comes 200 ms after the pick, inside the 400 ms in which receive ignores taps.
    result.current.receive({ type: 'blank', at: Date.now() + 200 });
  });
  expect(result.current.picked).toEqual(place);
});
