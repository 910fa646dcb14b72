/*
 * Follows one row's lock through a double tap, a failure, an account change and an answer that
 * outlives its account.
 */
import { act, renderHook } from '@testing-library/react-native';

import { deferredCalls } from '@/testing/deferred';

import { notifyAccountChange } from './accountChange';
import { failedSendings } from './lateAnswers';
import { useRowSubmit } from './useRowSubmit';

it('keeps one row busy, and lets go of it after a failure or an account change', async () => {
  const { fn, calls } = deferredCalls<void>();
  const onFailed = jest.fn();
  failedSendings.subscribe(onFailed);
  const { result } = await renderHook(() => useRowSubmit('booking', fn));
  const { submit } = result.current;
  const busy = () => ['1', '2'].filter(result.current.isBusy);

  // The first call takes the lock before it awaits anything, so the second finds it held and
  // returns.
  await act(async () => [submit({ id: '1' }), submit({ id: '1' })]);
  expect(calls).toHaveLength(1);
  expect(busy()).toEqual(['1']);
  await act(async () => calls[0]?.reject('no answer'));
  expect(busy()).toEqual([]);
  expect(onFailed).toHaveBeenCalledWith('no answer');

  await act(async () => submit({ id: '1' }));
  await act(async () => notifyAccountChange());
  expect(busy()).toEqual([]);
  await act(async () => submit({ id: '1' }));
  // This call began before the account change, so its end must not release the lock that the third
  // call now holds on the same row.
  await act(async () => calls[1]?.resolve());
  expect(busy()).toEqual(['1']);
});
