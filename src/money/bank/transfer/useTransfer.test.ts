/*
 * Checks through the hook that a tapped payee alone is no work to lose, while a reference typed
 * afterwards is.
 */
import { act, renderHook } from '@testing-library/react-native';

import { losesWork } from '@/lib/useTyped';
import { onScreen } from '@/testing/onScreen';

import { useTransfer } from './useTransfer';

it('has little to lose in a payee who was tapped', async () => {
  const { result } = await renderHook(() => useTransfer(['SEPA', 'SWIFT']), { wrapper: onScreen });
  const iban = 'IT60 X054 2811 1010 0000 0123 456';
  await act(() => result.current.fillIn({ id: '1', name: 'Ben', ibanFormatted: iban, bic: 'BPMIITM1' }));
  expect(losesWork(['bank-transfer'])).toBe(false);
  // This lands in `own`, which `fillIn` had left empty.
  await act(() => result.current.change({ reference: 'For the rent' }));
  expect(losesWork(['bank-transfer'])).toBe(true);
});
