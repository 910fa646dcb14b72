/*
 * Drives the sheet for adding members and the screen for joining by invite as a user would,
 * against the sandbox server. The first two tests guard the sheet's own state, namely what is
 * typed and who is picked, when an answer comes late or somebody tries to leave. The last two ban
 * a member beforehand and check that the refusal is explained.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { groupPerms } from '@/chat/core/groupPerms';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { JoinGroupScreen } from './JoinGroupScreen';
import { GroupInfoScreen } from './older/GroupInfoScreen';

const sandbox = setUpSandbox();
const GROUP = '515';

const button = (name: string | RegExp) => screen.findByRole('button', { name });

test('a late addition leaves the sheet alone that was opened since', async () => {
  await signInAs(sandbox, 'ava');
  await render(<GroupInfoScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  const user = userEvent.setup();
  await user.press(await button('Add members'));
  await user.type(await screen.findByRole('searchbox'), 'omar');
  await user.press(await screen.findByRole('checkbox', { name: /@omar/ }));
  // This button appears for a picked member, so waiting for it makes sure that the pick has
  // counted before Add is pressed.
  await button('Remove @omar');
  const release = await sandbox.hold('POST conversation/:id/members');
  await user.press(await button('Add'));
  // Several Back buttons can be on screen at once, and the last one belongs to the sheet.
  await user.press(screen.getAllByRole('button', { name: 'Back' }).at(-1)!);
  await waitFor(() => expect(screen.queryByRole('searchbox')).toBeNull());

  await user.press(await button('Add members'));
  await user.type(await screen.findByRole('searchbox'), 'priya');
  // The answer for Omar arrives while the second sheet is in use. If its end closed or reset
  // whatever sheet is open, 'priya' would be gone.
  await act(async () => release());
  // The new count proves that the addition has been taken in, so the check of the search box below
  // does not pass too early.
  await screen.findAllByText('Members: 9');
  await settle(sandbox);
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('priya');
});

test('asks before the members who were picked go with their sheet', async () => {
  await signInAs(sandbox, 'ava');
  await render(<GroupInfoScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  const user = userEvent.setup();
  await user.press(await button('Add members'));
  for (const name of ['omar', 'zoe', 'chloe']) {
    // The box keeps the previous name, and typing appends to it.
    await user.clear(await screen.findByRole('searchbox'));
    await user.type(screen.getByRole('searchbox'), name);
    await user.press(await screen.findByRole('checkbox', { name: new RegExp(`@${name}`) }));
    await button(`Remove @${name}`);
  }
  // Both ways out are looked up before the first press, so the sheet has to stay mounted through
  // the first 'Stay' for the second to work.
  for (const wayOut of [
    screen.getByTestId('backdrop'),
    screen.getAllByRole('button', { name: 'Back' }).at(-1)!,
  ]) {
    await user.press(wayOut);
    await act(async () => device.alerts.press('Stay'));
  }
  await user.press(await button('Add'));
  // All three picks survived both attempts to leave: one addition makes 9 members in the test
  // above, three make 11 here.
  await screen.findAllByText('Members: 11');
  await settle(sandbox);
});

test('says why a banned member cannot be added', async () => {
  await signInAs(sandbox, 'ava');
  const { id } = (await sandbox.members()).find(({ username }) => username === 'omar')!;
  // The ban is set before the screen is rendered, and the search still offers Omar, so the refusal
  // comes only on Add.
  await groupPerms.ban(GROUP, String(id));
  await render(<GroupInfoScreen />, { wrapper: onScreenWith({ roomId: GROUP }) });
  await settle(sandbox);
  const user = userEvent.setup();
  await user.press(await button('Add members'));
  await user.type(await screen.findByRole('searchbox'), 'omar');
  await user.press(await screen.findByRole('checkbox', { name: /@omar/ }));
  await user.press(await button('Add'));
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/banned from the group/)]));
  await settle(sandbox);
});

test('tells a banned member why an invite does not let them in', async () => {
  await signInAs(sandbox, 'ava');
  // '4' is Maya's id. Ava has to set the ban first, since the screen is then opened in Maya's
  // session.
  await groupPerms.ban(GROUP, '4');
  await signInAs(sandbox, 'maya');
  await render(<JoinGroupScreen />, { wrapper: onScreenWith({ code: 'photo-walk' }) });
  await userEvent.press(await button('Join group'));
  expect(await screen.findByText('You were banned from this group.')).toBeOnTheScreen();
  await settle(sandbox);
});
