/*
 * Runs the lock screens and the stored set together against a fake device: storage that fails, a
 * phone without a sensor, and a sensor that is locked out. PINs are typed into the rendered field,
 * so the checks cover the whole path from input to lock state.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { setSecurityPin } from '@/core/storage/appLock';
import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';

import { ChatLockGate } from './ChatLockGate';
import { lockedRooms, setRoomLocked } from './lockedRooms';
import { lockRoom } from './lockRoom';
import { RemoveLockGate } from './RemoveLockGate';

const KEY = 'chat:v2:locked';
const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const isLocked = async (roomId: string) => (await lockedRooms()).has(roomId);

// First, because the set is read once for the whole run.
test('a failed read is not remembered, and erases no lock', async () => {
  device.storage.values.set(KEY, '["1"]');
  device.storage.failNext('read', KEY);
  expect(await isLocked('1')).toBe(false);
  // The first failure left nothing cached, so this call reads again and needs a failure of its
  // own.
  device.storage.failNext('read', KEY);
  await expect(setRoomLocked('2', true)).rejects.toThrow('Could not read');

  // This read succeeds, so the stored "1" is kept and "2" is added to it.
  await setRoomLocked('2', true);
  expect(device.storage.values.get(KEY)).toBe('["1","2"]');
});

test('without a sensor, locking needs a PIN to exist and removing the lock asks for it', async () => {
  device.phone.hasBiometrics = false;
  // No PIN exists yet, so the room has to stay unlocked: nothing could open it again.
  await lockRoom('7');
  expect(await isLocked('7')).toBe(false);

  await setSecurityPin('123456');
  await lockRoom('7');
  expect(device.toasts.at(-1)).toBe('The app PIN will be required to open this chat');

  await render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <RemoveLockGate roomId="7" onClose={jest.fn()} />
    </SafeAreaProvider>,
  );
  const field = await screen.findByLabelText('Enter your app PIN');
  // Five digits are fewer than the six of the PIN, so no verdict is due yet.
  await fireEvent.changeText(field, '12345');
  expect(screen.queryByText('Wrong PIN')).toBeNull();
  // The sixth digit reaches the PIN's length, and only now does a mismatch count as wrong.
  await fireEvent.changeText(field, '123450');
  await screen.findByText('Wrong PIN');
  expect(await isLocked('7')).toBe(true);

  await fireEvent.changeText(field, '123456');
  await waitFor(async () => expect(await isLocked('7')).toBe(false));
});

test('while the sensor is locked out, the PIN opens a locked chat', async () => {
  await setSecurityPin('1234');
  device.phone.biometricOutcome = 'lockout';
  const onUnlock = jest.fn();
  await render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <ChatLockGate strings={getStrings()} onUnlock={onUnlock} />
    </SafeAreaProvider>,
  );
  // Four digits are the shortest entry that is compared at all.
  await fireEvent.changeText(await screen.findByLabelText('Enter your app PIN'), '1234');
  await waitFor(() => expect(onUnlock).toHaveBeenCalled());
});
