import { useState } from 'react';

import { createTypedStore } from '@/lib/createTypedStore';
import type { CartItem } from '@/market/cart/CartItem';
import type { PayToken } from '@/market/checkout/client/payTokens';

interface PayChoices {
  token: PayToken;
  code: string;
  /** What was in the cart then. */
  lineIds: string[];
}

const START: PayChoices = { token: 'rAVUD', code: '', lineIds: [] };

const chosen = createTypedStore('pay choices', START);

/** The balance and the discount code for a cart. They stay if its buyer goes back to correct the address. */
export function usePayChoices(items: CartItem[]) {
  const [choices, setChoices] = useState(() =>
    items.some(({ id }) => chosen.get().lineIds.includes(id)) ? chosen.get() : START,
  );

  function choose(changes: Partial<PayChoices>) {
    const next = { ...choices, ...changes, lineIds: items.map(({ id }) => id) };
    setChoices(next);
    chosen.set(next);
  }

  return { ...choices, choose };
}
