import { act, renderHook, waitFor } from '@testing-library/react-native';

import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { useAddressForm } from './useAddressForm';

const sandbox = setUpSandbox();

it('saves the phone number that was corrected after a lost answer', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useAddressForm(undefined), { wrapper: onScreen });
  await waitFor(() => expect(result.current.countries.status).toBe('ready'));
  const [saved] = await CheckoutApi.myAddresses();
  await act(() => result.current.chooseSaved(saved!));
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
