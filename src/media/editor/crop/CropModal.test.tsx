/*
 * Checks that a crop waits for a running turn and then works on the turned file.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { compression, type ImageFile } from '@/platform/compression';
import { deferredCalls } from '@/testing/deferred';
import { press } from '@/testing/press';
import { withStore } from '@/testing/withStore';

import { CropModal } from './CropModal';

it('crops the photo as it was turned, also when that takes long', async () => {
  const size = { width: 400, height: 300 };
  // Every file measures 400 by 300 here, the turned one too, which is why `turned` is expected in
  // that size below and not in the 300 by 400 that the turn reports.
  jest.spyOn(compression, 'imageSize').mockResolvedValue(size);
  const turns = deferredCalls<ImageFile>();
  jest.spyOn(compression, 'turnImage').mockImplementation(turns.fn);
  const crop = jest.spyOn(compression, 'compressImage').mockImplementation(async (uri) => ({ uri, ...size }));

  const onCropped = jest.fn();
  await render(<CropModal uri="photo.jpg" onCropped={onCropped} onClose={jest.fn()} />, {
    wrapper: withStore,
  });
  await waitFor(() => expect(screen.getByRole('button', { name: 'Done' })).toBeOnTheScreen());
  await press(/Turn/);
  await press('Done');
  // The turn is still pending, so Done is disabled and the press does nothing.
  expect(crop).not.toHaveBeenCalled();
  // Only now does the modal take over the new file.
  await act(async () => turns.calls[0]?.resolve({ uri: 'turned.jpg', width: 300, height: 400 }));
  await press('Done');
  await waitFor(() => expect(crop.mock.lastCall?.[0]).toBe('turned.jpg'));
  expect(onCropped.mock.lastCall[1]).toMatchObject({ turns: 1, turned: { width: 400, height: 300 } });
});
