/*
 * Checks that choosing a locked track goes by the server's present state and not by the copy in
 * hand. The price is read anew, a rise during the question leads to a second question and no
 * payment, and a track already paid for is handed on.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { invariant } from 'es-toolkit';

import { DAY_MS } from '@/lib/durations';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchMusicTracks } from './musicApi';
import { unlockTrack } from './unlockTrack';
import { useChooseTrack } from './useChooseTrack';

const sandbox = setUpSandbox();

test("a saved track is offered for today's price, and not at all to who has paid for it", async () => {
  await signInAs(sandbox, 'ava');
  const [track] = await fetchMusicTracks({ q: 'Night Drive' });
  invariant(track, 'No premium track');
  const onChosen = jest.fn();
  // The copy says 1, so a question that names 2.5 proves that the price was read from the server.
  const { result } = await renderHook(() => useChooseTrack({ ...track, priceRavud: 1 }, onChosen));

  await act(async () => result.current.choose());
  await waitFor(() =>
    expect(device.alerts.open).toMatchObject([{ message: expect.stringContaining('2.5') }]),
  );
  // It becomes dearer while the question stands open overnight.
  await sandbox.answer('GET music/tracks/:id', { data: { ...track, priceRavud: 4 } });
  // A day passes before the answer, so agreeing to 2.5 leads to another read, which now gives 4.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  await act(async () => device.alerts.press('Unlock · 2.5 rAVUD'));
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ message: expect.stringContaining('4') }]));
  expect(await sandbox.requests('POST music/tracks/:id/unlock')).toEqual([]);
  clock.mockRestore();
  await act(async () => device.alerts.press('Cancel'));

  // The hook still holds the locked copy, so the track can arrive unlocked only because choose
  // reads it again.
  await unlockTrack(track);
  await act(async () => result.current.choose());
  await waitFor(() => expect(onChosen).toHaveBeenCalledWith(expect.objectContaining({ locked: false })));
});
