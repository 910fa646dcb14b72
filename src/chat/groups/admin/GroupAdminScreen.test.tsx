/*
 * Fills a group with 60 members, removes one from the first page and checks which pages of members
 * were asked for. The removal moves everyone behind it up by one place, so that whoever stood
 * first on page 3 now stands last on page 2.
 */
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { GroupAdminScreen } from './GroupAdminScreen';

const sandbox = setUpSandbox();

test('an admin who removes a member far down the list goes on from there', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('chat/fill', { room: 515, count: 60 });
  await render(<GroupAdminScreen />, { wrapper: onScreenWith({ roomId: '515' }) });
  await settle(sandbox);
  const row = (name: string) => screen.getByRole('button', { name: `Actions for ${name}` });
  // Sent to a row, the event climbs to the nearest parent that handles it, which is the list.
  await fireEvent(row('Walker 1'), 'endReached');
  await settle(sandbox);

  await userEvent.press(row('Walker 2'));
  await userEvent.press(screen.getByRole('button', { name: 'Remove from group' }));
  // The end may be reached again only after the removal has shown, or the request for more would
  // not yet reckon with it.
  await waitFor(() => expect(screen.queryByText('Walker 2')).toBeNull());
  await settle(sandbox);
  await fireEvent(row('Walker 1'), 'endReached');
  await settle(sandbox);
  const pages = await sandbox.requests('GET conversation/:id/members');
  // The second one once more, for whoever has moved up into it.
  expect(pages.map(({ query }) => query.page)).toEqual(['1', '2', '3', '2']);
});
