/*
 * Runs rooms from `openSandboxRoom` against a sandbox and a pretended phone that tracks its open
 * devices and connections. Members enter with a ticket; a test then acts on one side and waits
 * until the other side has heard of it. Ava and Liam share the one `device`, so its lists and
 * counts cover both rooms at once.
 */
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import type { MediaRoom, RoomMessage } from './MediaRoom';
import { openSandboxRoom } from './openSandboxRoom';

const sandbox = setUpSandbox();

const PEOPLE = { ava: '1', liam: '2' };
/**
 * Listening starts with the call, so it has to come before the action that causes the event. Only
 * the first event counts.
 */
const nextEvent = <Event>(subscribe: (listener: (event: Event) => void) => unknown) =>
  new Promise<Event>((resolve) => subscribe(resolve));

/**
 * Resolves at the first news of participants. Devices asked for here may still be opening then, so
 * tests poll for them.
 */
async function enter(member: keyof typeof PEOPLE, devices = {}): Promise<MediaRoom> {
  const ticket = await sandbox.run<{ url: string; token: string }>('rooms/ticket', { room: 'test', member });
  const room = openSandboxRoom({ ...ticket, ...devices });
  await nextEvent(room.participants.subscribe);
  return room;
}

const find = (room: MediaRoom, member: keyof typeof PEOPLE) =>
  room.participants.get().find(({ identity }) => identity === PEOPLE[member]);

async function until(check: () => unknown) {
  // Has no time limit of its own: a check that stays false runs until the test times out.
  while (!check()) await new Promise((resolve) => setTimeout(resolve, 10));
}

it('turns every device off the moment the member leaves, also one that the phone was still opening', async () => {
  const ava = await enter('ava', { microphone: true });
  await until(() => device.room.devices.length === 1);
  const liam = await enter('liam');
  // One link between two people has an end in each room, and both ends count on the shared device.
  await until(() => device.room.connections === 2);

  // Not awaited yet, so that leaving overtakes the camera. Awaiting it afterwards makes sure that
  // a late camera would show up in the list below.
  const opening = ava.setCamera(true);
  ava.leave();
  await opening;

  expect(device.room.devices).toEqual([]);
  // Liam's end closes when the new roster reaches him, just before his list shrinks to himself.
  // Checked earlier, the count could still be 1.
  await until(() => liam.participants.get().length === 1);
  expect(device.room.connections).toBe(0);
  liam.leave();
});

it('passes messages on with their true sender, and tells who is on', async () => {
  const ava = await enter('ava');
  const liam = await enter('liam', { camera: true });
  const heard = nextEvent<RoomMessage>(ava.onMessage);
  await liam.send('meet', 'Hello');
  expect(await heard).toMatchObject({ topic: 'meet', text: 'Hello', sender: { identity: PEOPLE.liam } });

  await until(() => find(ava, 'liam')?.camera);
  const unchanged = find(ava, 'ava');
  await liam.setCamera(false);
  await until(() => !find(ava, 'liam')?.camera);
  // `toBe` compares the object itself: a participant in whom nothing changed is handed on as the
  // same object, though the list was drawn anew for Liam's camera.
  expect(find(ava, 'ava')).toBe(unchanged);
  ava.leave();
  liam.leave();
});

it('says why the room closed, with everything off', async () => {
  const ava = await enter('ava', { microphone: true });
  await until(() => device.room.devices.length === 1);
  const reason = nextEvent(ava.onClosed);
  await sandbox.run('rooms/close', { room: 'test' });
  expect(await reason).toBe('ended');
  // Needs no waiting, because the room leaves, and so releases its tracks, before it tells the
  // reason.
  expect(device.room.devices).toEqual([]);

  // A refused ticket closes the room at the first error. Other connection errors are retried for
  // 15 seconds before they end in `lost`, too.
  const stranger = openSandboxRoom({ url: `${sandbox.url}/media`, token: 'guessed' });
  expect(await nextEvent(stranger.onClosed)).toBe('lost');
});

it('keeps who was there while the line is cut, and refuses what would go nowhere', async () => {
  const ava = await enter('ava', { camera: true });
  const liam = await enter('liam', { camera: true });
  await until(() => find(ava, 'liam')?.camera);
  const counts: number[] = [];
  const ownCounts: number[] = [];
  ava.participants.subscribe((people) => {
    counts.push(people.length);
    ownCounts.push(people.filter(({ isLocal }) => isLocal).length);
  });

  await sandbox.run('rooms/cut');
  // Only his camera goes. He himself has to stay listed, which the counts below prove.
  await until(() => !find(ava, 'liam')?.camera);
  await expect(ava.send('meet', 'Hello?')).rejects.toThrow();
  await sandbox.run('rooms/restore');
  await until(() => find(ava, 'liam')?.camera && find(liam, 'ava')?.camera);
  // The sets fold repeated counts: `[2]` means that no list in between lacked or doubled anybody,
  // `[1]` that Ava, who returns under a new session, was never taken for somebody else.
  expect([new Set(counts), new Set(ownCounts)]).toEqual([new Set([2]), new Set([1])]);

  const heard = nextEvent<RoomMessage>(liam.onMessage);
  await ava.send('meet', 'Back');
  expect(await heard).toMatchObject({ sender: { identity: PEOPLE.ava } });
  liam.leave();
  await until(() => counts.at(-1) === 1);
  ava.leave();
});
