/*
 * Drives the picker through a failed search and its recovery: type, see the error, press Retry,
 * pick the song. The artist in the last check was not typed, so it must come from the server's
 * answer.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { store } from '@/core/store/store';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { SpotifyPicker } from './SpotifyPicker';

const sandbox = setUpSandbox();

it('finds the song on Retry after the server was down', async () => {
  const onPick = jest.fn();
  await signInAs(sandbox, 'ava');
  // Nothing below lifts this failure, so the test relies on it ending with the first search.
  await sandbox.fail('GET spotify/search');
  await render(
    <Provider store={store}>
      <SpotifyPicker visible onPick={onPick} onClose={() => {}} />
    </Provider>,
  );

  await fireEvent.changeText(screen.getByPlaceholderText('Search songs or artists'), 'updraft');
  await screen.findByText('Spotify search is not available right now.');
  await fireEvent.press(screen.getByText('Retry'));
  await fireEvent.press(await screen.findByText('Updraft'));

  expect(onPick).toHaveBeenCalledWith(expect.objectContaining({ artists: 'Juno Parade' }));
});
