import { act, renderHook } from '@testing-library/react-native';

import { type CaptureSettings, INITIAL_SETTINGS } from './captureSettings';
import { useShutter } from './useShutter';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function setUp(change: Partial<CaptureSettings>) {
  const camera = {
    takePhoto: jest.fn(),
    record: jest.fn(() => new Promise<never>(() => {})),
    stopRecording: jest.fn(),
  };
  const { result } = await renderHook(() =>
    useShutter({ current: camera }, true, { ...INITIAL_SETTINGS, lengthSec: 15, ...change }),
  );
  return { camera, result, press: () => act(async () => result.current.onShutter()) };
}

it('counts down once, however often the shutter is pressed', async () => {
  const { camera, result, press } = await setUp({ selfTimerSec: 3 });
  await press();
  await wait(1000);
  await press();
  await wait(1000);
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
  await wait(14_000);
  expect(camera.stopRecording).not.toHaveBeenCalled();
  await wait(1000);
  expect(camera.stopRecording).toHaveBeenCalledTimes(1);
});
