/*
 * Tests the shutter hook with a fake camera and fake timers, so that seconds of countdown and
 * recording pass at once. setUp renders the hook with a length of 15 s and hands back the means to
 * press the shutter and to cover the screen.
 */
import { act, renderHook } from '@testing-library/react-native';

import { type CaptureSettings, INITIAL_SETTINGS } from './captureSettings';
import { useShutter } from './useShutter';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets promises settle between the timers, and act applies the state changes
 * they cause before the next expectation.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function setUp(change: Partial<CaptureSettings>) {
  // By default record never settles, so a recording stays busy until a test gives it another
  // promise.
  const camera = {
    takePhoto: jest.fn(),
    record: jest.fn(() => new Promise<never>(() => {})),
    stopRecording: jest.fn(),
  };
  const onCaptured = jest.fn();
  const { result, rerender } = await renderHook(
    ({ isInView }: { isInView: boolean }) =>
      useShutter(
        { current: camera },
        true,
        { ...INITIAL_SETTINGS, lengthSec: 15, ...change },
        { isInView, onCaptured },
      ),
    { initialProps: { isInView: true } },
  );
  const press = () => act(async () => result.current.onShutter());
  return { camera, result, press, onCaptured, cover: () => rerender({ isInView: false }) };
}

it('counts down once, however often the shutter is pressed', async () => {
  const { camera, result, press } = await setUp({ selfTimerSec: 3 });
  await press();
  await wait(1000);
  await press();
  await wait(1000);
  // Two of three seconds are gone: the second press neither started the count again nor began to
  // record.
  expect([result.current.countdown, camera.record.mock.calls.length]).toEqual([1, 0]);
  await wait(1000);
  expect(camera.record).toHaveBeenCalledTimes(1);
});

it('gives the recording after a failed one its whole length', async () => {
  const { camera, press } = await setUp({});
  camera.record.mockImplementationOnce(
    () => new Promise((_, reject) => setTimeout(reject, 5000, new Error('Disk full'))),
  );
  await press();
  await wait(5000);
  await press();
  // The second recording began at 5 s, so this is 19 s after the first press; a timer left over
  // from the first would have fired at 15 s.
  await wait(14_000);
  expect(camera.stopRecording).not.toHaveBeenCalled();
  await wait(1000);
  expect(camera.stopRecording).toHaveBeenCalledTimes(1);
});

it('keeps the clip that a call interrupts', async () => {
  const { camera, press, cover, onCaptured } = await setUp({});
  const clip = { uri: 'file:///clip.mp4', mimeType: 'video/mp4' };
  const { promise, resolve } = Promise.withResolvers<never>();
  camera.record.mockReturnValueOnce(promise);
  camera.stopRecording.mockImplementation(() => resolve(clip as never));
  await press();
  // Out of view while recording, the hook calls stopRecording, and the mock then resolves the
  // clip.
  await cover();
  await wait(0);
  expect(onCaptured).toHaveBeenCalledWith(clip, expect.anything());
});
