/*
 * Checks how `giveWay` passes the microphone and the sound between rooms that are open at once,
 * and when it mutes one. `enter` opens a room with a ticket from the sandbox and registers it, and
 * its `leave` undoes both. Changes of the app's state are checked at once, as they arrive by
 * event, while covers and telephone calls are awaited, as a timer finds them.
 */
import { openRoom } from '@/platform/mediaRoom';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { giveWay } from './giveWay';

/** As Android numbers its modes. The second is that of this app's own calls. */
const TELEPHONING = 2;
const IN_AN_APP = 3;

const sandbox = setUpSandbox();

async function enter(room: string) {
  const ticket = await sandbox.run<{ url: string; token: string }>('rooms/ticket', { room, member: 'ava' });
  const opened = openRoom({ ...ticket, microphone: true });
  const stop = giveWay(opened);
  return {
    room: opened,
    leave() {
      opened.leave();
      stop();
    },
  };
}

/**
 * Has no limit of its own: a condition that never comes true ends with the test's timeout.
 */
async function until(check: () => unknown) {
  while (!check()) await new Promise((resolve) => setTimeout(resolve, 10));
}

it('keeps a member out of the older room, also when it connects or gives them the floor later', async () => {
  const live = await enter('live');
  const call = await enter('call');
  const isHeard = ({ room }: typeof live) =>
    room.participants.get().find(({ isLocal }) => isLocal)?.hasMicrophoneOn;
  await until(() => isHeard(live) === false && isHeard(call));

  // The older room is paused, so this change among its participants makes `giveWay` turn the
  // microphone off again.
  await live.room.setMicrophone(true);
  await until(() => isHeard(live) === false);

  call.leave();
  await until(() => isHeard(live));
  live.leave();
  expect(device.room.devices).toEqual([]);
});

it('leaves a live silent while the app is behind others or a screen covers it, also after a call above it', async () => {
  const ticket = await sandbox.run<{ url: string; token: string }>('rooms/ticket', {
    room: 'live',
    member: 'ava',
  });
  const live = openRoom(ticket);
  const setVolume = jest.spyOn(live, 'setVolume');
  let isCovered = false;
  // Passing `isCovered` is what makes a room rest in the background. Without it, only a newer room
  // or a telephone call silences it.
  const stop = giveWay(live, { isCovered: () => isCovered });
  const call = await enter('call');
  device.app.setState('background');
  // This ends the pause while the app is still behind, so the volume is worked out anew and must
  // stay 0.
  call.leave();
  expect(setVolume).toHaveBeenLastCalledWith(0);
  device.app.setState('active');
  expect(setVolume).toHaveBeenLastCalledWith(1);
  isCovered = true;
  await until(() => setVolume.mock.lastCall?.[0] === 0);
  isCovered = false;
  await until(() => setVolume.mock.lastCall?.[0] === 1);
  live.leave();
  stop();
});

it('is silent beneath a telephone call, until it is over or the member is back in the app', async () => {
  const meeting = await enter('meeting');
  const setVolume = jest.spyOn(meeting.room, 'setVolume');
  device.app.setState('background');
  device.players.phoneMode = TELEPHONING;
  await until(() => setVolume.mock.lastCall?.[0] === 0);
  device.players.phoneMode = IN_AN_APP;
  await until(() => setVolume.mock.lastCall?.[0] === 1);

  device.players.phoneMode = TELEPHONING;
  await until(() => setVolume.mock.lastCall?.[0] === 0);
  // The phone is still in its telephone mode, but being in front outweighs that, and the event
  // applies it without waiting for the timer.
  device.app.setState('active');
  expect(setVolume).toHaveBeenLastCalledWith(1);
  meeting.leave();
});
