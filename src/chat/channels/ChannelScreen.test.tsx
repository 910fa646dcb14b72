/*
 * Runs the channel screen against a sandbox server and checks that what it shows agrees with what
 * the server holds. The tests bend the line, hold requests or answers back, and send the app to
 * the background and back, since the screen changes its lists before the server answers and reads
 * them again on return. Settling between steps lets pending work end before anything is compared.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { getChannelMessages } from './channelsApi';
import { ChannelScreen } from './ChannelScreen';

const sandbox = setUpSandbox();
const REACT = 'POST channels/messages/:messageId/react';

// Each row runs four rounds on one mounted screen, so a round starts from the heart the last one
// left. On a good line, with the heart off at first, one to four taps leave it on, on, off, off.
test.each([
  ['a good line', async () => undefined],
  ['a lost answer', () => sandbox.lose(REACT)],
  ['a dropped request', () => sandbox.drop(REACT)],
  ['a refusal', () => sandbox.fail(REACT)],
  ['a dead line', () => sandbox.drop('channels/*', { times: Infinity })],
])('with %s, the heart is as on the server after one to four quick taps', async (_, spoil) => {
  await signInAs(sandbox, 'maya');
  await render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  await settle(sandbox);
  for (const taps of [1, 2, 3, 4]) {
    await spoil();
    // Answers are held until the last tap, so the later taps act on what the screen shows by
    // itself.
    const release = await sandbox.holdAnswer(REACT);
    for (let tap = 0; tap < taps; tap++)
      await fireEvent.press(screen.getAllByRole('button', { name: 'Add a heart' }).at(-1)!);
    await release();
    await settle(sandbox);
    await sandbox.restore();
    // Read after the restore, or the dead line would fail this call too. Both sides are counts,
    // which agree as long as each held reaction is a heart with a count of 1.
    const held = (await getChannelMessages('1')).flatMap(({ myReactions }) => myReactions);
    const shown = screen.queryAllByRole('button', { name: '❤️ 1' });
    expect({ taps, hearts: shown.length }).toEqual({ taps, hearts: held.length });
  }
});

it('shows who has joined and what was posted while the member was away', async () => {
  await signInAs(sandbox, 'maya');
  await render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  await screen.findByText('maya · 5 members');
  await act(async () => device.app.setState('background'));
  await sandbox.actAs('ava', 'POST', '/api/channels/1/join', {});
  await sandbox.actAs('maya', 'POST', '/api/channels/1/messages', { content: 'Landed' });
  await act(async () => device.app.setState('active'));
  await screen.findByText('maya · 6 members');
  await screen.findByText('Landed');
});

it('counts a member once who left while they joined, and came back before the answer', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  await screen.findByText('maya · 5 members');
  const release = await sandbox.holdAnswer('POST channels/:id/join');
  await fireEvent.press(screen.getByRole('button', { name: 'Join' }));
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  // The reload on return has already counted her. The late answer to the join must leave 6 as it
  // is and not make it 7.
  await screen.findByText('maya · 6 members');
  await release();
  await settle(sandbox);
  await screen.findByText('maya · 6 members');
});

it('leaves a member who comes back where they read, and with the heart that they had just given', async () => {
  await sandbox.actAs('ava', 'POST', '/api/channels/1/join', {});
  await signInAs(sandbox, 'ava');
  await render(<ChannelScreen />, { wrapper: onScreenWith({ channelId: '1' }) });
  await settle(sandbox);
  // Watched from here on, so that scrolling during the first load does not count.
  const scrolls = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  // The list is read again while the reaction is still held, so it comes back without the heart;
  // the answer has to put it back.
  const release = await sandbox.hold(REACT);
  await fireEvent.press(screen.getAllByRole('button', { name: 'Add a heart' }).at(-1)!);
  await act(async () => device.app.setState('background'));
  await sandbox.actAs('maya', 'POST', '/api/channels/1/messages', { content: 'Landed' });
  await act(async () => device.app.setState('active'));
  await screen.findByText('Landed');
  expect(scrolls).not.toHaveBeenCalled();
  await release();
  await screen.findByRole('button', { name: '❤️ 1' });
});
