/*
 * Counts the native players made, to show that a load error leads to one retry for each address
 * and no more.
 */
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { store } from '@/core/store/store';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { BrandVideoPlayer } from './BrandVideoPlayer';

setUpSandbox();

const player = (videoUrl: string) => (
  <Provider store={store}>
    <BrandVideoPlayer videoUrl={videoUrl} />
  </Provider>
);
const failLoad = () => act(() => device.players.video.at(-1)?.emit('statusChange', { status: 'error' }));

it('tries each address once more after a load error', async () => {
  const { rerender } = await render(player('https://media.example/a.mp4'));
  await failLoad();
  await failLoad();
  // The first try and its retry make two; the second error adds none.
  expect(device.players.video).toHaveLength(2);

  await rerender(player('https://media.example/b.mp4'));
  await failLoad();
  // The new address adds two of its own, so the first one did not use up its retry.
  expect(device.players.video).toHaveLength(4);
});
