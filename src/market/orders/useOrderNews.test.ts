/*
 * Sends pushes to useOrderNews while it watches order 12 and counts the reloads.
 */
import { renderHook } from '@testing-library/react-native';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { onScreen } from '@/testing/onScreen';

import { useOrderNews } from './useOrderNews';

it('hears of every push that opens the orders, but of no other order than the one named', async () => {
  const reload = jest.fn();
  await renderHook(() => useOrderNews(reload, '12'), { wrapper: onScreen });
  // These name no order, so they may concern this one. The lower-case type passes because types
  // are compared in capitals.
  for (const type of ['3', '4', '6', '7', 'zibbo']) emitForegroundPush({ type });
  expect(reload).toHaveBeenCalledTimes(5);
  emitForegroundPush({ type: '6', orderId: '13' });
  emitForegroundPush({ type: '5' });
  expect(reload).toHaveBeenCalledTimes(5);
});
