import { fill } from '@/i18n/fill';

interface Service {
  carrier: string;
  service?: string;
  serviceName?: string;
}

/** `text` with the carrier and the best name that its service has. */
export const carrierText = (text: string, { carrier, service, serviceName }: Service) =>
  fill(text, { carrier, service: serviceName || service || '' }).trim();
