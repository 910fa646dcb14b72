/*
 * Checks that an opened film takes its proportions from elsewhere than the track size that the
 * player reports on loading.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { withStore } from '@/testing/withStore';

import { ImageAndVideoItem } from './ImageAndVideoItem';

it('opens a film in the shape in which it is shown, which is not that of its file', async () => {
  const url = device.files.add('clip.mp4');
  await render(<ImageAndVideoItem isVideo item={{ id: '1', url }} />, { wrapper: withStore });
  await fireEvent.press(screen.getByRole('button', { name: 'Video' }));
  // The track claims 1920 by 1080, lying down, while the player must stand upright at 1080 / 1920
  // = 0.5625.
  const turned = { duration: 5, availableVideoTracks: [{ size: { width: 1920, height: 1080 } }] };
  await act(async () => device.players.video.at(-1)?.emit('sourceLoad', turned));
  const [player] = screen.root?.queryAll(({ type }) => type === 'VideoView') ?? [];
  expect(player).toHaveStyle({ aspectRatio: 1080 / 1920 });
});
