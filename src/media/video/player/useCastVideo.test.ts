/*
 * Runs the hook that hands videos to a TV against a simulated cast device. The tests drive the
 * session with `cast`, then look at the `casting` that the hook answers and at the loads gathered
 * in `onTv`. What the TV was last given is kept outside the hook, so it outlives an unmount and
 * even a test. From the third test on, each therefore begins by ending the session.
 */
import { act, renderHook } from '@testing-library/react-native';

import { device } from '@/testing/device';

import { useCastVideo } from './useCastVideo';

it('gives a film to the TV once, through short interruptions and on each screen that shows it', async () => {
  const film = { kind: 'movie', url: 'https://example.com/film.mp4', title: 'Film' } as const;
  const first = await renderHook(() => useCastVideo(film, () => 60));
  await act(async () => device.players.cast('started'));
  await act(async () => device.players.cast('suspended'));
  expect(first.result.current.casting).toBe(true);
  await act(async () => device.players.cast('resumed'));
  await first.unmount();
  // Only the query differs. The fresh hook asks the TV again, yet one entry is expected, still
  // starting at 60 and not at this page's 0.
  const openedAnew = { ...film, url: 'https://example.com/film.mp4?playback=2' };
  const second = await renderHook(() => useCastVideo(openedAnew, () => 0));
  expect(second.result.current.casting).toBe(true);
  expect(device.players.onTv).toMatchObject([{ startTime: 60 }]);
  await act(async () => device.players.cast('ended'));
  expect(second.result.current.casting).toBe(false);
});

it('plays on the phone while the TV stays out of reach, and leaves alone what that plays afterwards', async () => {
  jest.useFakeTimers();
  const film = { kind: 'movie', url: 'https://example.com/long.mp4' } as const;
  const { result } = await renderHook(() => useCastVideo(film, () => 60));
  await act(async () => device.players.cast('started'));
  await act(async () => device.players.cast('suspended'));
  // A minute out of reach turns `casting` false, while the brief suspension in the test above left
  // it true.
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(result.current.casting).toBe(false);
  // A TV need not repeat the address.
  device.players.onTv = [{ mediaInfo: { contentId: film.url } }];
  await act(async () => device.players.cast('resumed'));
  expect(result.current.casting).toBe(true);
  // The list was just replaced by one entry, so loading the film a second time would make two.
  expect(device.players.onTv).toHaveLength(1);
  jest.useRealTimers();
});

it('leaves a film on the TV while clips come into view on the phone, also after it was out of reach', async () => {
  jest.useFakeTimers();
  await act(async () => device.players.cast('ended'));
  const film = await renderHook(() =>
    useCastVideo({ kind: 'movie', url: 'https://example.com/evening.mp4' }, () => 60),
  );
  await act(async () => device.players.cast('started'));
  await film.unmount();
  const { result, rerender } = await renderHook(
    ({ url }: { url: string }) => useCastVideo({ kind: 'generic', url }, () => 0),
    { initialProps: { url: 'https://example.com/clip.mp4' } },
  );
  // The film is still what the TV was last given, so a clip is told false although a TV is
  // connected.
  expect(result.current.casting).toBe(false);
  await act(async () => device.players.cast('suspended'));
  await act(async () => jest.advanceTimersByTime(60_000));
  await act(async () => device.players.cast('resumed'));
  expect(result.current.casting).toBe(false);
  expect(device.players.onTv).toHaveLength(1);

  // The film ends.
  device.players.onTv.length = 0;
  // The hook offers a video when its address or the device changes, hence a new clip. The TV
  // accepts this one, and that answer replaces the film in the store.
  await rerender({ url: 'https://example.com/next.mp4' });
  expect(result.current.casting).toBe(true);
  expect(device.players.onTv).toHaveLength(1);
  jest.useRealTimers();
});

it('shows a clip on the TV again when the member turns back to it while the next one loads', async () => {
  await act(async () => device.players.cast('ended'));
  await act(async () => device.players.cast('started'));
  const first = Promise.withResolvers<void>();
  device.players.tvLoads = first.promise;
  const { rerender } = await renderHook(
    ({ url }: { url: string }) => useCastVideo({ kind: 'generic', url }, () => 0),
    { initialProps: { url: 'https://example.com/a.mp4' } },
  );
  // This load never settles, so b is still the latest request when the answer for a arrives.
  device.players.tvLoads = new Promise(() => undefined);
  await rerender({ url: 'https://example.com/b.mp4' });
  await act(async () => first.resolve());
  // The late answer for a must not count as showing it: b was asked for since, so a has to be sent
  // once more.
  await rerender({ url: 'https://example.com/a.mp4' });
  expect(device.players.onTv.at(-1)).toMatchObject({
    mediaInfo: { contentUrl: 'https://example.com/a.mp4' },
  });
});

it.each(['movie', 'generic'] as const)(
  'shows a %s that has ended on the TV again when it is opened anew',
  async (kind) => {
    await act(async () => device.players.cast('ended'));
    await act(async () => device.players.cast('started'));
    const open = () =>
      renderHook(() => useCastVideo({ kind, url: 'https://example.com/again.mp4' }, () => 0));
    const first = await open();
    await first.unmount();
    // The video ends on the TV while no hook is mounted. The store still holds its address, but a
    // new page has given nothing itself and so asks the TV again.
    device.players.onTv.length = 0;
    await open();
    expect(device.players.onTv).toHaveLength(1);
  },
);

it('goes on here where the TV was, once that has stopped by itself', async () => {
  await act(async () => device.players.cast('ended'));
  const film = { kind: 'movie', url: 'https://example.com/whole.mp4' } as const;
  const onProgress = jest.fn();
  const { result } = await renderHook(() => useCastVideo(film, () => 60, onProgress));
  await act(async () => device.players.cast('started'));
  await act(async () => device.players.reachOnTv(5399));
  expect(result.current.casting).toBe(true);
  await act(async () => device.players.stopTv());
  // The session has not ended here. `casting` turns false because the film's progress is reported
  // as over, which the hook heeds for films and not for clips.
  expect(result.current.casting).toBe(false);
  expect(onProgress).toHaveBeenLastCalledWith(5399);
});

it.each(['movie', 'generic'] as const)(
  'never says that a %s is on a TV that cannot play it',
  async (kind) => {
    await act(async () => device.players.cast('ended'));
    // The load is set to fail before the session starts. The hook then marks this address as
    // failed on this TV, so `casting` is false while the TV stays connected.
    device.players.tvLoads = Promise.reject(new Error('LOAD_FAILED'));
    const { result } = await renderHook(() =>
      useCastVideo({ kind, url: 'https://example.com/broken.mp4' }, () => 60),
    );
    await act(async () => device.players.cast('started'));
    expect(result.current.casting).toBe(false);
  },
);
