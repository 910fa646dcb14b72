/** An author's choice of paywall before it is sent. "Everyone" is no choice at all. */
export interface FansAccessChoice {
  access: 'subscribers' | 'ppv';
  priceEur?: number | null;
}
