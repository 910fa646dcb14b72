/*
 * Runs the hook on clips handed over without a size or thumbnail, against a fake device, and
 * checks the changes it reports and their order.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';

import { fromHandedFile } from './formMedia';
import { useVideoPreparation } from './useVideoPreparation';

test('a recorded clip, which comes without a size, gets that of its frames', async () => {
  const clip = fromHandedFile({ url: device.files.add('waves.mp4'), mimetype: 'video/mp4' });
  const onUpdate = jest.fn();
  await renderHook(() => useVideoPreparation(clip, onUpdate));
  // One call comes from measuring and one from compressing. Measuring is awaited first, so the
  // size has to be in call 0.
  await waitFor(() => expect(onUpdate).toHaveBeenCalledTimes(2));
  expect(onUpdate.mock.calls[0]).toEqual([
    { width: 1080, height: 1920, thumbnailUrl: expect.stringContaining('thumbnail.jpg') },
  ]);
});

test('a failed compression ends the ring and keeps the original file', async () => {
  // With the thumbnail failing as well, measuring reports nothing, and the one call left is the
  // compression's, without a new path.
  device.compression.failing = ['video', 'thumbnail'];
  const video = fromHandedFile({ url: device.files.add('waves.mp4'), mimetype: 'video/mp4' });
  const onUpdate = jest.fn();
  const { result } = await renderHook(() => useVideoPreparation(video, onUpdate));

  await waitFor(() => expect(result.current).toBe(1));
  expect(onUpdate.mock.calls).toEqual([[{ compressed: true }]]);
});
