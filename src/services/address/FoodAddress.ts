import { mainApi } from '@/core/http/apiClient';
import { readRecord, readTexts, unwrapData } from '@/lib/read';
import { requirePosition } from '@/maps/places/devicePosition';

/** A place to deliver to, or to collect from. */
export interface FoodAddress {
  line: string;
  city: string;
  lat: number;
  lng: number;
}

/** Where the phone is. An address that cannot be looked up stays empty; without a position it rejects. */
export async function currentFoodAddress(): Promise<FoodAddress> {
  const { lat, lng } = await requirePosition();
  const answer = await mainApi.get('geo/address', { params: { lat, lon: lng } }).catch(() => undefined);
  const { line1, city } = readTexts(readRecord(unwrapData(answer)), ['line1', 'city']);
  return { line: line1, city, lat, lng };
}
