import { act, renderHook, waitFor } from '@testing-library/react-native';

import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { useAddressForm } from './useAddressForm';

const sandbox = setUpSandbox();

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
  expect(await CheckoutApi.myAddresses()).toEqual(before);
});

it('saves the phone number that was corrected after a lost answer', async () => {
  const result = await openWithSaved();
  await act(() => result.current.edit({ address: 'Via Roma 1', phoneNumber: '3331111111' }));

  const save = CheckoutApi.saveMyAddress;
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
