import { useState } from 'react';

import type { PartnerPayToken } from '@/market/partner/client/PartnerQuote';

/**
 * What the member chose in the pay sheet. Its host holds it, because the sheet goes while the member tops up,
 * and starts it over for each purchase. The address stays for the next one.
 */
export function usePayChoices(initialQty: number) {
  const [quantity, setQuantity] = useState<number>();
  const [payToken, setPayToken] = useState<PartnerPayToken>();
  const [address, setAddress] = useState<{ id?: number; knownIds?: number[] }>({});

  return {
    quantity: quantity ?? initialQty,
    setQuantity,
    payToken,
    setPayToken,
    addressId: address.id,
    setAddressId: (id: number) => setAddress({ id }),
    knownIds: address.knownIds,
    /** Keeps the address `id` until there is one that is not among these: it will be a new one. */
    awaitNewAddress: (knownIds: number[], id?: number) => setAddress({ id, knownIds }),
    startOver() {
      setQuantity(undefined);
      setPayToken(undefined);
    },
  };
}

export type PayChoices = ReturnType<typeof usePayChoices>;
