/*
 * Checks how a value becomes toast text, and that repeated notices do not pile up, either while a
 * long one is open or while the app is in the background.
 */
import { delay } from 'es-toolkit';
import { Alert } from 'react-native';

import { noteTap } from '@/lib/lastTap';
import { device } from '@/testing/device';

import { toast, toastText } from './toast';

// An empty `message` still wins over `error`, and text is found inside `data` only when no `error`
// stands beside it.
test.each([
  [undefined, ''],
  [0, '0'],
  [false, 'false'],
  [new Error('Offline'), 'Offline'],
  [{ message: '', error: 'Hidden' }, ''],
  [{ error: {}, data: { message: 'Hidden' } }, ''],
  [{ data: { message: 'Out of stock' } }, 'Out of stock'],
  [['Hidden'], ''],
])('%j is shown as "%s"', (value, text) => {
  expect(toastText(value)).toBe(text);
});

test.each([
  'Your photo was not sent. '.repeat(5),
  'This has changed meanwhile. Look again, then decide.\nHired',
  '没有收到回复，你的店铺可能已在创建中。请重试：如果是，它会直接打开，不会重复付款。',
])('the long notice "%s" that comes again while it is open has to be closed only once', (notice) => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  function closeNewest() {
    // They have read it.
    noteTap(0);
    // The third argument of `Alert.alert` is the list of buttons; pressing the first closes the
    // notice.
    alert.mock.lastCall?.[2]?.[0]?.onPress?.();
  }
  for (let count = 0; count < 3; count += 1) toast.show(notice);
  closeNewest();
  expect(alert).toHaveBeenCalledTimes(1);
  // Once closed, the same text may open again, hence a second alert.
  toast.show(notice);
  expect(alert).toHaveBeenCalledTimes(2);
  // Closed again so that no open notice carries over into the next case.
  closeNewest();
  alert.mockRestore();
});

it('says again on return what came while the display was off', async () => {
  device.app.setState('background');
  for (let count = 0; count < 2; count += 1) toast.show('Your post is in the drafts');
  device.app.setState('active');
  // Yields one timer turn before the check; the two calls must have left a single toast.
  await delay(0);
  expect(device.toasts).toEqual(['Your post is in the drafts']);
});
