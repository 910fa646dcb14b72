/*
 * Runs useGoLive against a sandboxed service and checks which requests reach it, above all when a
 * live is ended and when it must be left alone. Each test signs in as ava and starts through the
 * hook. The outcome is looked for in the recorded requests, since the hook sends its end and kick
 * calls without handing their promises to the caller.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { blockUser } from '@/social/safety/safetyApi';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useGoLive } from './useGoLive';

const sandbox = setUpSandbox();

it('ends a live whose screen goes with a switch to another account', async () => {
  await signInAs(sandbox, 'ava');
  await syncActiveAccount();
  const { result, unmount } = await renderHook(useGoLive, { wrapper: onScreen });
  await act(async () => result.current.start());
  await waitFor(() => expect(result.current.ticket).toBeDefined());
  // The switch comes before the unmount, so the way out finds its host signed out and goes through
  // endLiveAs, with the id kept from the first render.
  await act(() => signInAs(sandbox, 'sofia'));
  await unmount();
  await waitFor(async () =>
    expect(await sandbox.requests('POST live/:id/end')).toMatchObject([{ status: 200 }]),
  );
});

it('ends a live whose start got no answer, which nobody is in', async () => {
  await signInAs(sandbox, 'ava');
  // The service does start the live here and only its answer is lost. The new id is then missing
  // from the list taken before the start, so endUnheard ends it.
  await sandbox.lose('POST live/start');
  const { result } = await renderHook(useGoLive, { wrapper: onScreen });
  await act(async () => result.current.start());
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await waitFor(async () =>
    expect(await sandbox.requests('POST live/:id/end')).toMatchObject([{ status: 200 }]),
  );
});

it.each(['before', 'since'])(
  "leaves the member's live on another phone alone that began %s its own start got no answer",
  async (when) => {
    await signInAs(sandbox, 'ava');
    const startElsewhere = () => sandbox.actAs('ava', 'POST', '/api/live/start', {});
    if (when === 'before') await startElsewhere();
    // Here the start itself never takes effect. The live begun 'before' is in both lists and falls
    // out of the difference; the one begun 'since' comes after the alert, when the comparison is
    // over.
    await sandbox.drop('POST live/start');
    const { result, unmount } = await renderHook(useGoLive, { wrapper: onScreen });
    await act(async () => result.current.start());
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    if (when === 'since') await startElsewhere();
    await unmount();
    // There is no event to wait for when nothing should happen, so a stray request gets 200 ms to
    // turn up.
    await new Promise((resolve) => setTimeout(resolve, 200));
    expect(await sandbox.requests('POST live/:id/end')).toEqual([]);
  },
);

it('sends away whom the host blocks meanwhile', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(useGoLive, { wrapper: onScreen });
  await act(async () => result.current.start());
  // The hook listens for blocks only while it has a live id, so the block has to come after the
  // ticket.
  await waitFor(() => expect(result.current.ticket).toBeDefined());
  await blockUser(2);
  await waitFor(async () =>
    expect(await sandbox.requests('POST live/:id/viewers/2/kick')).toMatchObject([{ status: 200 }]),
  );
});
