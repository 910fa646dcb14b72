/*
 * Checks that `markPostDeleted` alone takes a post off screens that have already loaded it: the
 * nearby map, a place page and a sound page. No delete request is sent, so the screens must react
 * to the noted change.
 */
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { useNearbyMap } from '@/maps/nearby/useNearbyMap';
import { PlaceScreen } from '@/maps/places/PlaceScreen';
import { SoundPage } from '@/social/sound/SoundPage';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { markPostDeleted } from './deletedPosts';

const sandbox = setUpSandbox();

it('takes a deleted post off the map and the page of its place', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useNearbyMap({}), { wrapper: onScreen });
  await act(async () => result.current.receive({ type: 'moved', lat: 45.4642, lng: 9.19, radiusKm: 5 }));
  // A function, because `result.current` is replaced with each render and an earlier list would go
  // stale.
  const ids = () => result.current.posts.map(({ id }) => id);
  await waitFor(() => expect(ids()).toContain('605'));
  await render(<PlaceScreen />, { wrapper: onScreenWith({ placeId: 'gelato-luna' }) });
  const post = await screen.findByRole('link', { name: 'Pistachio is the only honest test' });

  // The id goes in as the number 605 and still has to match the map's '605'.
  await act(async () => markPostDeleted(605));
  expect(post).not.toBeOnTheScreen();
  expect(ids()).not.toContain('605');
});

it('takes a deleted post off the page of its sound', async () => {
  await signInAs(sandbox, 'ava');
  await render(<SoundPage />, { wrapper: onScreenWith({ trackId: 2 }) });
  const post = await screen.findByRole('button', { name: /^Last train/ });
  await act(async () => markPostDeleted(107));
  expect(post).not.toBeOnTheScreen();
});
