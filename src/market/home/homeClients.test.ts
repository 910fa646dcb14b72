/*
 * Runs the home's clients and hooks against a sandbox, signed in as a test member: partner links,
 * sponsorships, the sale, the home sections and the showcase. Tests set up an answer or a failure
 * for a named route where they need one, then check what the caller gets or what data stays.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { notifyAccountChange } from '@/lib/accountChange';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { openPartnerProduct } from './partners/openPartnerProduct';
import { BlackFridayApi } from './sale/BlackFridayApi';
import { useShowcase } from './sale/useShowcase';
import { useHomeSections } from './sections/useHomeSections';
import { ZibboSponsor } from './sponsored/ZibboSponsor';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'sofia'));

// An address with the intent scheme is refused with a toast, while an answer with no address stays
// silent. In both cases no link may be opened.
it.each([
  [{ url: 'intent://pay#Intent;end' }, ["This product isn't available right now"]],
  [{}, []],
])('opens nothing for the outbound answer %j', async (answer, toasts) => {
  await sandbox.answer('POST partner-shops/products/:id/open', answer);
  await openPartnerProduct('tote');
  expect(device.toasts).toEqual(toasts);
  expect(device.links.opened).toEqual([]);
});

// The third argument is the request id. Buying again with 'attempt' must give back the first
// result instead of adding another day. A list of messages is joined into one code, so ['a', 'b']
// becomes 'a, b'.
it('extends a sponsorship once for each request id, and joins the complaints of a refusal', async () => {
  const first = await ZibboSponsor.buy('1', '1d', 'attempt');
  expect(await ZibboSponsor.buy('1', '1d', 'attempt')).toEqual(first);
  expect(await ZibboSponsor.status('1')).toMatchObject({ active: true, ...first });

  await sandbox.fail('POST store-sponsor/:id', { status: 400, body: { message: ['a', 'b'] } });
  await expect(ZibboSponsor.buy('1', '1d')).rejects.toMatchObject({ code: 'a, b', status: 400 });
});

// A discount of 20 is accepted as pending and 99 is refused. The code of a refusal must also be
// found when it is nested inside message.
it('enters a product in the sale, withdraws it, and reads the code of a refusal', async () => {
  expect(await BlackFridayApi.enroll('501', 20, 'event')).toMatchObject({ status: 'PENDING' });
  await BlackFridayApi.withdraw('501');
  const { products } = await BlackFridayApi.seller();
  expect(products.find(({ id }) => id === '501')?.entry?.status).toBe('WITHDRAWN');

  await expect(BlackFridayApi.enroll('501', 99, 'event')).rejects.toMatchObject({
    code: 'BF_DISCOUNT_RANGE',
  });
  await sandbox.fail('GET black-friday/event', { body: { message: { code: 'BF_SCOPE_STARTED' } } });
  await expect(BlackFridayApi.event()).rejects.toMatchObject({ code: 'BF_SCOPE_STARTED' });
});

it('never shows the sections of another category or another account', async () => {
  const { result, rerender } = await renderHook((id?: string) => useHomeSections(id));
  await waitFor(() => expect(result.current.data).not.toBeNull());

  await sandbox.fail('GET products/home-sections');
  await rerender('1');
  await waitFor(() => expect(result.current).toMatchObject({ data: null, loading: false }));

  // Back on the first view the data is there without a wait, so the failure for category '1' did
  // not discard it; an account change must.
  await rerender(undefined);
  expect(result.current.data).not.toBeNull();
  await act(() => result.current.reload());
  await act(() => notifyAccountChange());
  expect(result.current.data).toBeNull();
});

it('keeps the last offers when those of the next chip fail', async () => {
  const { result } = await renderHook(() => useShowcase(undefined, false), { wrapper: onScreen });
  await waitFor(() => expect(result.current.showcase?.items.length).toBeGreaterThan(0));
  await sandbox.fail('GET black-friday/showcase');
  await act(() => result.current.setDay('cybermonday'));
  await waitFor(() => expect(result.current.status).toBe('failed'));
  expect(result.current.showcase?.items.length).toBeGreaterThan(0);
});
