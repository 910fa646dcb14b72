/*
 * Checks the lock, the error and the waiting of a submit with promises settled by hand. Two tests
 * end a call by failure, account change or cancellation; the last chains three submits, where the
 * state of two holds back the third.
 */
import { act, renderHook } from '@testing-library/react-native';
import { CanceledError } from 'axios';

import { deferredCalls } from '@/testing/deferred';

import { notifyAccountChange } from './accountChange';
import { useSubmit } from './useSubmit';

it('runs once for two taps in one frame, and unlocks on a failure or an account change', async () => {
  const { fn, calls } = deferredCalls<void>();
  const onError = jest.fn();
  const { result } = await renderHook(() => useSubmit(fn, onError));

  const { submit } = result.current;
  // Both calls come from the same drawing, where busy is still false, so the second is stopped by
  // what the store holds at that moment.
  await act(async () => [submit(), submit()]);
  expect(calls).toHaveLength(1);
  expect(result.current.busy).toBe(true);

  await act(async () => calls[0]?.reject('refused'));
  expect(result.current).toMatchObject({ busy: false, error: 'refused' });
  expect(onError).toHaveBeenCalledWith('refused');

  await act(async () => submit());
  // The second call is still pending here; the account change alone puts the state back to rest.
  await act(async () => notifyAccountChange());
  expect(result.current).toMatchObject({ busy: false, error: undefined });
});

it('tells nobody of an upload that was called off because its member has left', async () => {
  const { fn, calls } = deferredCalls<void>();
  const onError = jest.fn();
  const { result } = await renderHook(() => useSubmit(fn, onError));

  await act(async () => result.current.submit());
  await act(async () => notifyAccountChange());
  // No name is given for what is sent, so the account change by itself would not silence onError:
  // it takes a cancelled error as well.
  await act(async () => calls[0]?.reject(new CanceledError()));
  expect(onError).not.toHaveBeenCalled();
});

it('waits for what is being prepared, whatever else had failed before', async () => {
  const send = jest.fn();
  const { promise, resolve } = Promise.withResolvers<void>();
  const { result } = await renderHook(() => {
    const proof = useSubmit(() => Promise.reject(new Error('Too big')));
    const photo = useSubmit(() => promise);
    return { proof, photo, form: useSubmit(send, { after: [photo, proof] }) };
  });
  await act(async () => result.current.proof.submit());
  await act(async () => result.current.photo.submit());
  await act(async () => result.current.form.submit());
  expect(send).not.toHaveBeenCalled();
  // At the tap the errors were undefined for the photo and 'Too big' for the proof. They are the
  // same now, so no failure counts as new and the form sends.
  await act(async () => resolve());
  expect(send).toHaveBeenCalledTimes(1);
});
