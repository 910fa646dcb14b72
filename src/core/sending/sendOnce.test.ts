/*
 * Runs `sendOnce` through one chain of tries under a single key. The steps build on the unheard
 * bodies that earlier ones left, so they can't be reordered.
 */
import { AxiosError } from 'axios';

import { sendOnce } from './sendOnce';

const lost = async () => Promise.reject(new AxiosError('Network Error'));
const refused = async () =>
  Promise.reject(new AxiosError('', '', undefined, undefined, { status: 409 } as never));
const found = async () => 'found';
const notThere = async () => undefined;
const lookLost = async () => Promise.reject(new Error('offline'));

it('takes what it finds for what was sent only while nothing else can have arrived', async () => {
  const apply = (words: string, send: () => Promise<string>, find: () => Promise<string | undefined>) =>
    sendOnce(['application'], words, send, find).catch(() => 'failed');

  // Nothing is unheard yet, and without `afterRefusal` a refusal alone starts no look.
  expect(await apply('first', refused, found)).toBe('failed');
  expect(await apply('first', lost, lookLost)).toBe('failed');
  expect(await apply('first', refused, found)).toBe('found');

  expect(await apply('first', lost, lookLost)).toBe('failed');
  // Only 'first' is unheard, so what is there can't pass for 'changed'.
  expect(await apply('changed', refused, found)).toBe('failed');
  expect(await apply('changed', lost, found)).toBe('failed');
  expect(await apply('changed', refused, found)).toBe('failed');

  // An answer clears the key, so 'next' counts alone.
  expect(await apply('changed', async () => 'sent', found)).toBe('sent');
  expect(await apply('next', lost, found)).toBe('found');

  // The look finds nothing, so the next lost try drops 'next' and counts alone. A refusal still
  // compares with it.
  expect(await apply('next', lost, notThere)).toBe('failed');
  expect(await apply('changed again', refused, found)).toBe('failed');
  expect(await apply('changed again', lost, found)).toBe('found');
});
