/*
 * Renders the viewer against a sandboxed server and a simulated device, presses its buttons by
 * their labels, and checks what reached the device: the saved files or the toast.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { env } from '@/env';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { withStore } from '@/testing/withStore';

import { MediaViewer } from './MediaViewer';

const sandbox = setUpSandbox();

test('a video is saved while the one before it is still on its way', async () => {
  const clips = ['sailing', 'city-night'].map((name, id) => ({
    id,
    mediaType: 'VIDEO',
    file: `${env.mediaOrigin}/seed/clips/${name}.mp4`,
  }));
  // Both downloads are held back, so the first save is still running when the second Save is
  // pressed.
  const release = await sandbox.hold('/files/*', { times: 2 });
  await render(<MediaViewer message={clips[0]} items={clips} onClose={jest.fn()} />, { wrapper: withStore });
  await fireEvent.press(screen.getByLabelText('Save'));
  await fireEvent.press(screen.getByLabelText('Next'));
  await fireEvent.press(screen.getByLabelText('Save'));
  await release();
  // Two saved files prove that the second press counted. With one action bar for both clips, Save
  // would still be disabled and only one would arrive.
  await waitFor(() => expect(device.pickers.saved).toHaveLength(2));
});

test('whose photos are closed to the app learns on saving where to open them', async () => {
  device.permissions.set('WRITE_EXTERNAL_STORAGE', 'denied');
  const photo = { id: 1, mediaType: 'IMAGE', file: `${env.mediaOrigin}/seed/photos/latte.jpg` };
  await render(<MediaViewer message={photo} items={[photo]} onClose={jest.fn()} />, { wrapper: withStore });
  await fireEvent.press(screen.getByLabelText('Save'));
  await waitFor(() => expect(device.toasts).toEqual(['Allow access to photos in Settings to save.']));
});
