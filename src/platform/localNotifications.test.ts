/*
 * Runs the notification wrapper against the simulated tray in `device`. Tests show or cancel
 * through `localNotifications`, then read what the tray holds or how many service tasks run. Some
 * also put pushes or a tap into the tray directly.
 */
import { device } from '@/testing/device';

import { localNotifications } from './localNotifications';

it('shows texts as they are written', async () => {
  const texts = { title: 'Tom & Jerry <3', body: '<b>a</b> > b\n"next"' };
  await localNotifications.show({ ...texts, channelId: 'messages' });
  expect(device.notifications.shown).toMatchObject([texts]);
});

it('rings for a call also where the tray is full, in place of the oldest messages', async () => {
  await localNotifications.show({ id: 'position', channelId: 'live', ongoing: true });
  for (let like = 1; like <= 24; like += 1) device.notifications.drawPush(`Like ${like}`, `like-${like}`);

  // With 25 shown, five must go to get down to 20. The ongoing one is spared, so Like 1 to Like 5
  // are cancelled, and the call makes 21.
  await localNotifications.show({ id: 'call', channelId: 'calls', ringing: { sound: 'ring' } });

  const shown = device.notifications.shown.map(({ id, title }) => title ?? id);
  expect(shown).toHaveLength(21);
  expect([...shown.slice(0, 2), shown.at(-1)]).toEqual(['position', 'Like 6', 'call']);
});

it('lets the app rest behind others once nothing keeps it going any more', async () => {
  localNotifications.setBackgroundHandler(async () => {});
  const tasksSoon = () => new Promise((resolve) => setTimeout(() => resolve(device.notifications.tasks), 5));
  for (const id of ['first', 'second']) {
    await localNotifications.show({ id, channelId: 'calls', keepsOn: ['microphone'] });
    expect(await tasksSoon()).toBe(1);
    await localNotifications.cancel(id);
    expect(await tasksSoon()).toBe(0);
  }
  // Cancelled before its task has begun: the late task finds no service id and resolves at once,
  // instead of waiting for a cancel that has already passed.
  await localNotifications.show({ id: 'short', channelId: 'calls', keepsOn: ['microphone'] });
  await localNotifications.cancel('short');
  expect(await tasksSoon()).toBe(0);
});

it('does not report a tap that was delivered as the one that started the app', async () => {
  const listener = jest.fn();
  const stop = localNotifications.onEvent(listener);
  await localNotifications.show({ id: 'message', channelId: 'messages' });

  // Delivering the press also reads this kept tap, which is why `initialEvent` finds none
  // afterwards.
  device.notifications.initial = { id: 'message' };
  device.notifications.press();
  stop();

  expect(listener).toHaveBeenCalledTimes(1);
  expect(await localNotifications.initialEvent()).toBeNull();
});
