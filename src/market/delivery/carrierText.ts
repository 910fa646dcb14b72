import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';

import type { shippoStrings } from './shippoStrings';

interface Service {
  carrier: string;
  service?: string;
  serviceName?: string;
}

/** `text` with the carrier and the best name that its service has. */
export const carrierText = (text: string, { carrier, service, serviceName }: Service) =>
  fill(text, { carrier, service: serviceName || service || '' }).trim();

/** "3 days". */
export const daysText = ({ coDay, coDays }: StringsOf<typeof shippoStrings>, days: number) =>
  days === 1 ? coDay : fill(coDays, { days });
