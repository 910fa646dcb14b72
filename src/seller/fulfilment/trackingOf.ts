import type { MarketOrder } from '@/market/orders/MarketOrder';

export interface Parcel {
  method: 'courier' | 'self';
  courier: string;
  trackingNumber: string;
  trackingUrl: string;
  /** To the buyer, from a seller who brings it. */
  note: string;
}

/** Stored with the order in English, whatever the app's language. */
const BY_SELLER = 'Delivered by the seller';
const NOTE_AFTER = ' · ';
const MOST_LETTERS = 120;

export type Tracking = Pick<MarketOrder, 'trackingNumber' | 'shippingCompany' | 'trackingUrl'>;

export const NOT_SENT: Tracking = { trackingNumber: '', shippingCompany: '', trackingUrl: '' };

/** As the order has it by now, so that a correction keeps what the seller does not touch. */
export function parcelOf({ trackingNumber, shippingCompany, trackingUrl }: Tracking): Parcel {
  if (shippingCompany.startsWith(BY_SELLER)) {
    const note = shippingCompany.slice(BY_SELLER.length + NOTE_AFTER.length);
    return { method: 'self', courier: '', trackingNumber, trackingUrl, note };
  }
  return { method: 'courier', courier: shippingCompany, trackingNumber, trackingUrl, note: '' };
}

/** The order's tracking as it is sent, or nothing while the carrier or its number is missing. */
export function trackingOf({
  method,
  courier,
  trackingNumber,
  trackingUrl,
  note,
}: Parcel): Tracking | undefined {
  if (method === 'self') {
    const words = note.trim() ? `${BY_SELLER}${NOTE_AFTER}${note.trim()}` : BY_SELLER;
    return { trackingNumber: '', shippingCompany: words.slice(0, MOST_LETTERS), trackingUrl: '' };
  }
  if (!courier.trim() || !trackingNumber.trim()) return undefined;
  return {
    trackingNumber: trackingNumber.trim(),
    shippingCompany: courier.trim(),
    trackingUrl: trackingUrl.trim(),
  };
}
