/*
 * Runs the address form hook against a sandboxed service, both for the address book and for an
 * order with a cart. The cases follow what outlives an edit, a lost answer, an unmount or an
 * expired session. Each signs in first, as the saved addresses belong to a member.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { evict } from '@/core/session/evict';
import { losesWork } from '@/lib/useTyped';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { useAddressForm } from './useAddressForm';

const sandbox = setUpSandbox();

/**
 * Opens the form without a cart, so it is the address book's, and picks the first saved address.
 * The countries must be ready before that, because the hook matches a saved address against the
 * list it has loaded.
 */
async function openWithSaved() {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useAddressForm(undefined), { wrapper: onScreen });
  await waitFor(() => expect(result.current.countries.status).toBe('ready'));
  const [saved] = await CheckoutApi.myAddresses();
  await act(() => result.current.chooseSaved(saved!));
  return result;
}

it('saves no second copy of an address that was picked and left as it is', async () => {
  const result = await openWithSaved();
  const before = await CheckoutApi.myAddresses();
  await act(() => result.current.onNext());
  await settle(sandbox);
  expect(result.current.error).toBeUndefined();
  // The picked address keeps its savedId, so onNext goes back without creating anything.
  expect(await CheckoutApi.myAddresses()).toEqual(before);
});

it('has little to lose in an address that was tapped, until more than one line of it was typed over', async () => {
  const result = await openWithSaved();
  // The key has to be the one the hook builds without a cart, or this would ask about some other
  // typed work.
  const wouldAsk = () => losesWork(['address', 'book']);
  expect(wouldAsk()).toBe(false);
  await act(() => result.current.edit({ address: 'Via Roma 1' }));
  expect(wouldAsk()).toBe(false);
  await act(() => result.current.edit({ phoneNumber: '3332222222' }));
  expect(wouldAsk()).toBe(true);
});

// The first try does store the address, but its answer is lost and the list cannot be read either.
// The retry has another phone number, so the stored copy must not be taken for the one now being
// sent.
it('saves the phone number that was corrected after a lost answer', async () => {
  const result = await openWithSaved();
  await act(() => result.current.edit({ address: 'Via Roma 1', phoneNumber: '3331111111' }));

  const save = CheckoutApi.saveMyAddress;
  // Only the first call is replaced. The second onNext reaches the real method again.
  jest.spyOn(CheckoutApi, 'saveMyAddress').mockImplementationOnce(async (body) => {
    await save(body);
    await sandbox.fail('GET shipment/my-addresses', { status: 503 });
    throw new Error('No answer');
  });
  await act(() => result.current.onNext());
  await waitFor(() => expect(result.current.error).toBeDefined());

  await act(() => result.current.edit({ phoneNumber: '3332222222' }));
  await act(() => result.current.onNext());
  await settle(sandbox);
  expect(await CheckoutApi.myAddresses()).toContainEqual(
    expect.objectContaining({ address: 'Via Roma 1', phoneNumber: '3332222222' }),
  );
});

// One long journey, in which each step relies on the cart lines left by the one before. The form
// is kept as long as one noted line is still in the cart.
it('asks for no address again after a step back to correct the cart or an expired session, but for the next order', async () => {
  await signInAs(sandbox, 'ava');
  async function openWith(productId: number) {
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
    const cart = await CheckoutApi.cart();
    const view = await renderHook(() => useAddressForm(cart), { wrapper: onScreen });
    await waitFor(() => expect(view.result.current.countries.status).toBe('ready'));
    return view;
  }
  const [saved] = await CheckoutApi.myAddresses();
  const begun = await openWith(501);
  await act(() => begun.result.current.chooseSaved(saved!));
  await act(() => begun.result.current.edit({ address: 'Via Roma 1' }));
  await act(() => begun.result.current.edit({ phoneNumber: '3332222222' }));
  // So Back need not ask.
  expect(losesWork(['address', 'order'])).toBe(false);
  // Unmounting stands for leaving the screen. The next form has to be filled from what was noted,
  // not from this hook's state.
  await begun.unmount();

  const { result, unmount } = await openWith(501);
  expect(result.current.form.address).toBe('Via Roma 1');
  await act(() => result.current.onNext());
  await settle(sandbox);
  await unmount();
  // Ends the session without a wish to sign out, after which the same member comes back.
  await act(() => evict('stale_session'));
  await act(() => signInAs(sandbox, 'ava'));

  // Another product joins the cart, but the line of product 501 is still there, so the address
  // stays.
  const corrected = await openWith(505);
  expect(corrected.result.current.form).toMatchObject({ address: 'Via Roma 1', country: { code: 'IT' } });
  await corrected.unmount();
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
  // The order has used up the earlier lines. The same product comes back as a new line, and the
  // form starts empty.
  expect((await openWith(501)).result.current.form.address).toBe('');
});
