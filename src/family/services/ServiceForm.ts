import { isUnclearPrice, parsePrice } from '@/lib/amount';

import type { AreaType, OfferedService, PriceUnit } from './OfferedService';
import type { ServiceBody } from './profileServicesApi';

/** A service as its form edits it. */
export interface ServiceForm {
  /** Only of one that is on the profile already. */
  id?: string;
  category: string;
  customLabel: string;
  description: string;
  areaType: AreaType;
  city: string;
  radiusKm: string;
  contactChat: boolean;
  phone: string;
  email: string;
  priceFrom: string;
  priceUnit: PriceUnit | null;
  storeId: string | null;
  visibility: 'public' | 'followers';
}

export const NEW_SERVICE: ServiceForm = {
  category: '',
  customLabel: '',
  description: '',
  areaType: 'city',
  city: '',
  radiusKm: '',
  contactChat: true,
  phone: '',
  email: '',
  priceFrom: '',
  priceUnit: null,
  storeId: null,
  visibility: 'public',
};

export const fromService = (service: OfferedService): ServiceForm => ({
  id: service.id,
  category: service.category,
  customLabel: service.customLabel ?? '',
  description: service.description ?? '',
  areaType: service.areaType,
  city: service.city ?? '',
  radiusKm: String(service.radiusKm || ''),
  contactChat: service.contactChat,
  phone: service.phone ?? '',
  email: service.email ?? '',
  priceFrom: String(service.priceFrom ?? ''),
  priceUnit: service.priceUnit ?? null,
  storeId: service.store?.id ?? null,
  visibility: service.visibility === 'followers' ? 'followers' : 'public',
});

/** In whole ones, as the service takes them. Nobody counts the metres, so "1.000" is a thousand. */
const readKm = (typed: string) =>
  Math.round(Number.parseFloat(isUnclearPrice(typed) ? typed.replaceAll('.', '') : typed)) || null;

/** What is saved. Nothing when the price cannot be read, for null would erase the stored one. */
export function toServiceBody({ id: _, ...form }: ServiceForm): ServiceBody | undefined {
  const price = form.priceFrom ? parsePrice(form.priceFrom) : null;
  if (price === undefined) return undefined;
  return {
    ...form,
    customLabel: form.customLabel || null,
    description: form.description || null,
    city: form.city || null,
    radiusKm: readKm(form.radiusKm),
    phone: form.phone || null,
    email: form.email || null,
    priceFrom: price && price.toNumber(),
  };
}
