/*
 * Drives the viewer's page inside the whole rendered app, against a sandbox service and a test
 * device. The tests open the page by route, make the service refuse or the media rooms drop, and
 * then compare three views of the outcome: the text on screen, what the device still holds, and
 * whom the service counts as watching. They go through the shared sandbox, so the order of the
 * steps matters: a failure is set up before the visit that is to meet it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { MINUTE_MS } from '@/lib/durations';
import { line } from '@/lib/line';
import { openRoom } from '@/platform/mediaRoom';
import type { RoomOptions } from '@/platform/mediaRoom/MediaRoom';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

const sandbox = setUpSandbox();

const watch = (liveId: string | number) => act(async () => testHandle.open('LiveViewer', { liveId }));

/**
 * The answer is the service's and not the page's: ava asks for the viewers, and isMe marks her own
 * entry among them.
 */
async function isWatched(liveId: number) {
  const { data } = await sandbox.actAs<{ data: { viewers: { isMe: boolean }[] } }>(
    'ava',
    'GET',
    `/api/live/${liveId}/viewers`,
  );
  return data.viewers.some(({ isMe }) => isMe);
}

/**
 * Checks in the order in which a viewer lives it: the message, the room already let go while the
 * message still shows, and OK leaving the page. Leaving matters to the callers, whose next watch()
 * has to open a new page.
 */
async function expectTold(text: string) {
  await screen.findByText(text, undefined, PATIENCE);
  expect(device.room).toMatchObject({ devices: [], connections: 0, videos: 0 });
  await fireEvent.press(screen.getByText('OK'));
  await waitFor(() => expect(testHandle.currentRoute()).not.toBe('LiveViewer'), PATIENCE);
}

it('watches one live at a time, and says why one is over', async () => {
  // Both lives are compared in one pair, so a member counted in both at once, [true, true],
  // matches neither expectation.
  const expectWatched = (first: boolean, second: boolean) =>
    waitFor(async () => expect([await isWatched(1), await isWatched(2)]).toEqual([first, second]), PATIENCE);

  await renderApp(sandbox);
  await settle(sandbox);
  // One id goes in as text and the next as a number, since the page takes either.
  await watch('1');
  await expectWatched(true, false);
  await watch(2);
  await expectWatched(false, true);
  expect(device.room.devices).toEqual([]);

  await act(() => sandbox.actAs('marco', 'POST', '/api/live/2/viewers/1/kick'));
  await expectTold('You were removed from this live');
  // The new page knows nothing of the earlier closing, so the removal has to be told by the
  // service once more.
  await watch(2);
  await expectTold('You were removed from this live');

  // A join without an answer says nothing of the live. It reads as a lost connection, and the
  // visit after it gets in as usual.
  await sandbox.drop('POST live/:id/join');
  await watch(1);
  await expectTold('Connection problem.');
  await watch(1);
  await expectWatched(true, false);
  await act(() => sandbox.actAs('maya', 'POST', '/api/live/1/end'));
  await expectTold('This live has ended');
  await watch(1);
  await expectTold('This live has ended');
  await waitFor(() => expect(device.room).toMatchObject({ awake: [], hasCallAudio: false }), PATIENCE);
});

it('tells whoever waits for a host that the live is over, also where their room does not', async () => {
  hurryIntervals();
  const { data: live } = await sandbox.actAs<{ data: { liveId: number } }>(
    'marco',
    'POST',
    '/api/live/start',
  );
  await renderApp(sandbox);
  await watch(live.liveId);
  await screen.findByText('Waiting for the picture', undefined, PATIENCE);
  // A refusal that says nothing of the live ends nothing.
  await sandbox.fail('POST live/:id/join', { status: 429, code: 'TOO_MANY_REQUESTS' });
  // The first join brought the ticket. More than two therefore means that the page went on asking
  // while it waited for a host.
  const askedAgain = async () =>
    expect((await sandbox.requests('POST live/:id/join')).length).toBeGreaterThan(2);
  await waitFor(askedAgain, PATIENCE);
  await sandbox.fail('POST live/:id/join', { status: 410, code: 'LIVE_ENDED' });
  await expectTold('This live has ended');
  // It did not take the host's absence to end the room.
  const { data: lives } = await sandbox.actAs<{ data: { id: number }[] }>('ava', 'GET', '/api/live/active');
  expect(lives.map(({ id }) => id)).toContain(live.liveId);
});

it('tells a viewer who came back together with the host that the live ended meanwhile', async () => {
  hurryIntervals();
  const { data: live } = await sandbox.actAs<{ data: RoomOptions & { liveId: number } }>(
    'marco',
    'POST',
    '/api/live/start',
  );
  // The host's camera gives the viewer a picture, so the page is not waiting for a host when the
  // rooms are cut.
  const host = openRoom({ ...live, camera: true });
  await renderApp(sandbox);
  await watch(live.liveId);
  await waitFor(() => expect(device.room.videos).toBe(1), PATIENCE);
  // The live ends between the cut and the restoring, when no room has a line that could carry the
  // news.
  await sandbox.run('rooms/cut');
  await sandbox.actAs('marco', 'POST', `/api/live/${live.liveId}/end`);
  await sandbox.run('rooms/restore');
  await screen.findByText('This live has ended', undefined, PATIENCE);
  host.leave();
});

it('enters again after a long break, unless another phone of the member has taken the live over', async () => {
  const joins = async () => (await sandbox.requests('POST live/:id/join')).length;
  const isLost = () => screen.findByText('Connection problem.', undefined, PATIENCE);
  await renderApp(sandbox);
  // Cut for ava before she enters: the join itself gets through, which the count of one shows, but
  // her room has no line.
  await sandbox.run('rooms/cut', { member: 'ava' });
  await watch(1);
  await waitFor(async () => expect(await joins()).toBe(1), PATIENCE);
  // Bound before the spy takes its place, as a mock that called Date.now itself would never come
  // to an end.
  const now = Date.now.bind(Date);
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + MINUTE_MS);
  await isLost();
  clock.mockRestore();
  await sandbox.run('rooms/restore');
  await waitFor(async () => expect(await isWatched(1)).toBe(true), PATIENCE);

  // The same member enters a second time from elsewhere, which ends the page's room while its line
  // is good.
  const { data: ticket } = await sandbox.actAs<{ data: RoomOptions }>('ava', 'POST', '/api/live/1/join');
  const otherPhone = openRoom(ticket);
  await isLost();
  const before = await joins();
  // A line that goes and comes back must not bring the page in again, or the two phones would keep
  // taking the place from each other.
  line.noteLost();
  await act(async () => line.noteHeard());
  await settle(sandbox);
  expect(await joins()).toBe(before);
  otherPhone.leave();
});
