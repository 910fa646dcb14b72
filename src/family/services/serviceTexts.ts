/*
 * Words a service's area, price and unit in the language of the given pack.
 */
import { compact } from 'es-toolkit';

import type { ExtrasPack } from '@/family/extras/packFor';
import { fill } from '@/i18n/fill';

import type { OfferedService, PriceUnit } from './OfferedService';

const UNIT_TEXTS = { hour: 'perHour', job: 'perJob', day: 'perDay' } as const satisfies Record<
  PriceUnit,
  string
>;

export const unitLabel = ({ ui }: ExtrasPack, unit: PriceUnit) => ui[UNIT_TEXTS[unit]];

export function serviceArea(
  { ui }: ExtrasPack,
  service: Pick<OfferedService, 'areaType' | 'city' | 'radiusKm'>,
) {
  const { areaType, city = '', radiusKm = '' } = service;
  if (areaType === 'online') return ui.online;
  return areaType === 'radius' ? fill(ui.within, { km: radiusKm, city }) : city;
}

export function servicePrice(
  pack: ExtrasPack,
  { priceFrom, priceCurrency, priceUnit }: Pick<OfferedService, 'priceFrom' | 'priceCurrency' | 'priceUnit'>,
) {
  // Compares with undefined, so that a price of 0 still gets its text.
  if (priceFrom === undefined) return '';
  const price = fill(pack.ui.from, { p: compact([String(priceFrom), priceCurrency]).join(' ') });
  // What is missing is dropped together with its space: 30, EUR and hour give "from 30 EUR per
  // hour", and without a unit "from 30 EUR".
  return compact([price, priceUnit && unitLabel(pack, priceUnit)]).join(' ');
}
