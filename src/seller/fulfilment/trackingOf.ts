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
const MOST_LETTERS = 120;

/** The order's tracking as it is sent, or nothing while the carrier or its number is missing. */
export function trackingOf({ method, courier, trackingNumber, trackingUrl, note }: Parcel) {
  if (method === 'self') {
    const words = note.trim() ? `${BY_SELLER} · ${note.trim()}` : BY_SELLER;
    return { trackingNumber: '', shippingCompany: words.slice(0, MOST_LETTERS), trackingUrl: '' };
  }
  if (!courier.trim() || !trackingNumber.trim()) return undefined;
  return {
    trackingNumber: trackingNumber.trim(),
    shippingCompany: courier.trim(),
    trackingUrl: trackingUrl.trim(),
  };
}
