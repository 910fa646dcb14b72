/*
 * Tests the Firebase side of push against a mocked kit that lives on while the script is loaded
 * again. The cases cover taps reported twice, a failing storage, messages that come before a
 * listener, and a crowded tray.
 */
import type { Push } from '@/platform/push';
import { device } from '@/testing/device';

type Message = { messageId: string };

/** The kit's native half, which outlives the script. The activity keeps the message that was tapped last. */
const mockKit = {
  tapped: null as Message | null,
  inFront: new Set<(message: Message) => void>(),
  listener: undefined as ((message: Message) => void) | undefined,
  behind: undefined as ((message: Message) => Promise<unknown>) | undefined,
};

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: async () => mockKit.tapped,
  onMessage: (_messaging: object, listener: (message: Message) => void) => {
    mockKit.inFront.add(listener);
    return () => mockKit.inFront.delete(listener);
  },
  setBackgroundMessageHandler: (_messaging: object, handler: typeof mockKit.behind) => {
    mockKit.behind = handler;
  },
  onNotificationOpenedApp: (_messaging: object, listener: (message: Message) => void) => {
    mockKit.listener = listener;
    return () => {};
  },
}));

/** As after a change of theme, which loads the script again. */
function loadScript(): Push {
  // The new copy starts with empty variables, while `mockKit` keeps its state. After this, only
  // the stored id can tell that a tap was reported before.
  jest.resetModules();
  return require('./firebasePush').firebasePush;
}

it('reports each tap once, also when the script is loaded again', async () => {
  mockKit.tapped = { messageId: 'first' };
  expect(await loadScript().initialMessage()).toMatchObject({ messageId: 'first' });
  const push = loadScript();
  expect(await push.initialMessage()).toBeNull();

  const opened = jest.fn();
  push.onOpened(opened);
  mockKit.tapped = { messageId: 'second' };
  // The kit now reports the second tap both ways, to the listener and as the initial message. The
  // listener runs first and notes the id, so `initialMessage` answers null.
  mockKit.listener?.(mockKit.tapped);
  expect(await push.initialMessage()).toBeNull();
  expect(opened.mock.calls).toEqual([[expect.objectContaining(mockKit.tapped)]]);
  expect(await loadScript().initialMessage()).toBeNull();
});

it('reports a tap also where the phone is full', async () => {
  // Storing the id fails, which is only warned about, so the tap still counts as news.
  device.storage.failNext('write', 'push.launchMessageId');
  jest.spyOn(console, 'warn').mockReturnValue();
  mockKit.tapped = { messageId: 'full' };
  expect(await loadScript().initialMessage()).toMatchObject(mockKit.tapped);
});

it('hands over once what came before anything listened', () => {
  const receive = (messageId: string) => mockKit.inFront.forEach((listener) => listener({ messageId }));
  // Earlier tests loaded copies of the script that still listen here.
  mockKit.inFront.clear();
  const push = loadScript();
  const heard: unknown[] = [];
  receive('while it starts');
  const stop = push.onMessage(({ messageId }) => heard.push(messageId));
  receive('later');
  stop();
  // The first listener has already taken the early message, so this one hears only the last.
  push.onMessage(({ messageId }) => heard.push(messageId));
  receive('last');
  expect(heard).toEqual(['while it starts', 'later', 'last']);
});

it('leaves room in the tray for what the system draws next', async () => {
  loadScript().setBackgroundHandler(async () => {});
  // Of 25 notifications 20 may stay. The five oldest go, which leaves the sixth in first place.
  for (let like = 1; like <= 25; like += 1) device.notifications.drawPush(`Like ${like}`, `like-${like}`);
  await mockKit.behind?.({ messageId: 'like' });
  expect(device.notifications.shown).toHaveLength(20);
  expect(device.notifications.shown[0]).toMatchObject({ title: 'Like 6' });
});
