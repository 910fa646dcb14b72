/*
 * Runs `usePlayback` on fake timers and checks `storySound` on plain values. `play` mounts the
 * hook with two stories and 7000 ms per picture, and returns handles that pause it or report a
 * load. Time moves only through `wait`, which is wrapped in `act` so that state set by a timer is
 * rendered before the next check.
 */
import { act, renderHook } from '@testing-library/react-native';

import { readList } from '@/lib/read';
import { readStoryItem } from '@/social/stories/StoryItem';

import { storySound } from './storySound';
import { usePlayback } from './usePlayback';

const stories = readList([{ id: 1 }, { id: 2 }], readStoryItem);
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

async function play(afterPause: 'continue' | 'stretch' = 'stretch') {
  const onFinish = jest.fn();
  const { result, rerender } = await renderHook(
    (paused: boolean) => usePlayback({ stories, pictureMs: 7000, paused, afterPause, onFinish }),
    { initialProps: false },
  );
  return {
    result,
    onFinish,
    pause: rerender,
    load: (videoMs?: number) => act(async () => result.current.start(videoMs)),
  };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

// Each row pauses after 3000 ms. "continue" leaves 7000 - 3000 = 4000 ms, "stretch" gives the
// whole 7000 again, and the video keeps 20,000 - 3000 = 17,000 although "stretch" is set.
it.each([
  ['a picture', 'continue', undefined, 4000],
  ['a stretched picture', 'stretch', undefined, 7000],
  ['a video', 'stretch', 20_000, 17_000],
] as const)('resumes %s for the right time', async (_, afterPause, videoMs, restMs) => {
  const { result, pause, load } = await play(afterPause);
  await load(videoMs);
  await wait(3000);
  await pause(true);
  await wait(30_000);
  await pause(false);
  // Stopping 1 ms short proves that the step comes neither early nor late.
  await wait(restMs - 1);
  expect(result.current.index).toBe(0);
  await wait(1);
  expect(result.current.index).toBe(1);
});

it('starts no bar for a load that ends during a pause, and tells of both ends', async () => {
  const { result, pause, load, onFinish } = await play();
  await pause(true);
  await load(2000);
  await wait(8000);
  // At index 0 there is no previous story, so this only calls `onFinish`, and the loaded video
  // still plays its 2000 ms after the pause.
  await act(async () => result.current.step('previous'));
  await pause(false);
  await wait(2000);
  await load();
  await wait(7000);
  expect(onFinish.mock.calls).toEqual([['previous'], ['next']]);
});

it.each([
  [{ music: { trackId: 5, originalVolume: 0, musicVolume: 0.4 } }, 0, 0.4],
  [{ music: { trackId: 5, keepOriginal: true, musicVolume: 3 } }, 1, 1],
  [{ music: { trackId: 5, originalVolume: 0 }, filterApplied: true }, 1, undefined],
])('mixes %j', (file, video, track) => {
  const sound = storySound(file);
  expect([sound.videoVolume, sound.track?.volume]).toEqual([video, track]);
});
