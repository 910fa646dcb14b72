/*
 * Drives the coded client against a sandbox back end and checks the message, code and status of
 * its errors, and whether each counts as a refusal, which tells a caller that the work was not
 * done. Where the answer matters, a test prepares it for the path before making the call that
 * receives it.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { mainApi, marketApi } from './apiClient';
import { CodedError } from './CodedError';
import { createCodedApi } from './createCodedApi';
import { isRefusal, readFailure } from './readFailure';

class ShopError extends CodedError {
  override name = 'ShopError';
}

const sandbox = setUpSandbox();
const failureOf = (request: Promise<unknown>) => request.catch((error: unknown) => error);
const COMPLAINTS = { message: ['No stock', 'No price'] };

const plain = {};
const marketplace = { words: ['message', 'error'], hasCodeApart: true, unreachable: 'OFFLINE' } as const;

it('sends nothing for a service of members while nobody is signed in, which is a refusal', async () => {
  // With `signedOut` set, the token is looked up before anything is sent, so the error has a code
  // but no status.
  const error = await failureOf(createCodedApi({ root: 'shop/', signedOut: 'NO_SESSION' }).post('pay'));
  expect(error).toMatchObject({ code: 'NO_SESSION', status: undefined });
  expect(isRefusal(error)).toBe(true);
  expect(await sandbox.requests('shop/pay')).toEqual([]);
});

// Each row gives the client's settings, the status and body served, then the expected message,
// code and refusal. In the first, `error` leads the default order, so "A" beats "B" and "C" and is
// the code too. In the last, 503 is at least 500, so "OFFLINE" replaces what the server said.
it.each([
  [plain, 400, { error: 'A', code: 'B', message: 'C' }, 'A', 'A', true],
  [plain, 400, COMPLAINTS, 'No stock, No price', 'No stock, No price', true],
  [plain, 408, { code: 'SLOW' }, 'SLOW', 'SLOW', false],
  [plain, 503, { code: 'BUSY' }, 'BUSY', 'BUSY', false],
  [marketplace, 409, { code: 'SOLD', ...COMPLAINTS }, 'No stock, No price', 'SOLD', true],
  [marketplace, 409, { message: 'SOLD_OUT' }, 'SOLD_OUT', 'SOLD_OUT', true],
  [marketplace, 409, { message: { code: 'SOLD', message: 'Gone' } }, 'Gone', 'SOLD', true],
  [marketplace, 409, { error: 'Gone' }, 'Gone', undefined, true],
  [marketplace, 503, { code: 'BUSY' }, 'OFFLINE', 'OFFLINE', false],
])('%j words a %i with %j', async (wording, status, body, message, code, refused) => {
  await signInAs(sandbox);
  await sandbox.fail('shop/item', { status, body });
  const api = createCodedApi({ client: marketApi, root: 'shop/', Failed: ShopError, ...wording });

  const error = await failureOf(api.get('item'));
  expect(error).toMatchObject({ name: 'ShopError', message, code, status });
  expect(readFailure(error)).toMatchObject({ kind: 'refused', message, code, status, body });
  expect(isRefusal(error)).toBe(refused);
});

it('takes an answer that it cannot read for a failure that may have done the work', async () => {
  await signInAs(sandbox);
  const api = createCodedApi({ root: 'shop/' });
  const read = (data: unknown) => (data === 'paid' ? data : undefined);

  await sandbox.answer('shop/pay', { data: 'paid' });
  expect(await api.post('pay', {}, { read })).toBe('paid');

  await sandbox.answer('shop/pay', { data: 'what?' });
  expect(isRefusal(await failureOf(api.post('pay', {}, { read })))).toBe(false);

  // Without a reader nothing judges the `data`, so the same answer passes.
  await sandbox.answer('shop/pay', { data: 'what?' });
  expect(await api.post('pay')).toBe('what?');

  // Three calls get this page. Only `getPage` asks for one; the other two take it for a gateway's
  // and fail.
  await sandbox.answer('shop/pay', '<html>Log in to this network</html>', { times: 3 });
  expect(readFailure(await failureOf(api.post('pay')))).toMatchObject({ kind: 'unreadable' });
  expect(readFailure(await failureOf(mainApi.get('shop/pay')))).toMatchObject({ kind: 'unreadable' });
  expect(await api.getPage('pay')).toMatch('Log in');
});
