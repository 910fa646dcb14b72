import { firebasePush } from './firebasePush';

const mockLaunchMessage = jest.fn();

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: async () => mockLaunchMessage(),
}));

it('reports the message that started the app once, although the kit repeats it after a reload', async () => {
  mockLaunchMessage.mockReturnValue({ messageId: 'first' });
  expect(await firebasePush.initialMessage()).toMatchObject({ messageId: 'first' });
  expect(await firebasePush.initialMessage()).toBeNull();

  mockLaunchMessage.mockReturnValue({ messageId: 'second' });
  expect(await firebasePush.initialMessage()).toMatchObject({ messageId: 'second' });
});
