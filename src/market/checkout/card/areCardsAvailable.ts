import { mainApi } from '@/core/http/apiClient';
import { readRecord, unwrapData } from '@/lib/read';

/** @provisional The one member of the card payment's configuration that a product page needs. */
export async function areCardsAvailable(): Promise<boolean> {
  const answer = await mainApi.get('stripe-pay/config', { params: { kind: 'zibbo' } });
  return readRecord(unwrapData(answer)).available === true;
}
