/*
 * Renders the picker for a video and checks that an unlock which ends late does not replace a
 * track chosen in the meantime, and that the unlocked track no longer shows a price.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { MusicPicker } from './MusicPicker';

const sandbox = setUpSandbox();

it('keeps the track that was chosen while another was being paid for, and asks for no price twice', async () => {
  await signInAs(sandbox, 'ava');
  await render(<MusicPicker visible isVideo onClose={jest.fn()} onSelect={jest.fn()} />, {
    wrapper: withStore,
  });
  const [useFirst] = await screen.findAllByText('Use', {}, PATIENCE);
  // The list draws its rows one after the other.
  await waitFor(() => expect(screen.getAllByText('2.5')).toHaveLength(2));
  const [price] = screen.getAllByText('2.5');
  invariant(useFirst && price, 'No free or no locked track');

  // Holding the answer keeps the payment under way while the free track is chosen.
  const release = await sandbox.hold('POST music/tracks/:id/unlock');
  await fireEvent.press(price);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Unlock · 2.5 rAVUD'));
  await fireEvent.press(useFirst);
  // The unlock is answered only now, after the trim step has opened for the other track.
  await act(() => release());
  await settle(sandbox);
  expect(screen.getByText('Golden Hour')).toBeOnTheScreen();
  expect(screen.queryByText('Night Drive')).toBeNull();

  await press('Change track');
  await screen.findByText('Night Drive', {}, PATIENCE);
  // Two tracks showed this price at first. One price left means that the unlock still counted.
  expect(await screen.findAllByText('2.5', {}, PATIENCE)).toHaveLength(1);
});
