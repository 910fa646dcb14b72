/*
 * Runs the sound page inside the whole app against a sandbox server. The tests cover a retry after
 * everything failed, a failure of the track alone, and a block made while one of the posts is
 * open.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { getStrings } from '@/i18n/useStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { blockUser } from '@/social/safety/safetyApi';
import { device } from '@/testing/device';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

const sandbox = setUpSandbox();

it('loads the sound as well as its posts when the member tries again', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  // All three requests fail, and keep failing until `restore`, so the retry has both the track and
  // its posts to fetch. The button 'Use this sound' is drawn only for a loaded track, which proves
  // that the track came back as well.
  for (const path of ['tracks', 'tracks/:id', 'tracks/:id/posts'])
    await sandbox.fail(`GET music/${path}`, { times: 100 });
  await act(async () => navigate(extraScreens.musicSoundPage, { trackId: 1 }));
  const retry = await screen.findByRole('button', { name: /try again|retry/i }, PATIENCE);

  await act(() => sandbox.restore());
  await fireEvent.press(retry);
  expect(await screen.findByText('Use this sound', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('says so when the sound alone fails to load', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  // The posts still load here, so the message has to come from the page's title.
  for (const path of ['tracks', 'tracks/:id']) await sandbox.fail(`GET music/${path}`, { times: 100 });
  await act(async () => navigate(extraScreens.musicSoundPage, { trackId: 1 }));
  await settle(sandbox);
  expect(screen.getByText(getStrings().loadFailed)).toBeOnTheScreen();
});

it('no longer shows the post of somebody whom the member has blocked, once they are back', async () => {
  await renderApp(sandbox);
  await settle(sandbox);
  await act(async () => navigate(extraScreens.musicSoundPage, { trackId: 2 }));
  await fireEvent.press(await screen.findByRole('button', { name: /^Last train/ }, PATIENCE));
  await settle(sandbox);
  // Blocks the member behind the open post, so the list below has to drop it by the time it shows
  // again.
  await act(() => blockUser(7));
  await act(async () => void device.app.pressBack());
  await settle(sandbox);
  expect(screen.queryByRole('button', { name: /^Last train/ })).toBeNull();
});
