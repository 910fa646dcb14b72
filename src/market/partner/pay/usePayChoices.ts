import { useState } from 'react';

import type { PartnerPayToken } from '@/market/partner/client/PartnerQuote';

interface ItemChoices {
  /** The item that they are for. */
  key: string;
  quantity: number;
  payToken?: PartnerPayToken;
}

/**
 * What the member chose in the pay sheet. Its host holds it, because the sheet goes while the member tops up.
 * The address stays for the next item.
 */
export function usePayChoices(key: string, initialQty: number) {
  const [held, setHeld] = useState<ItemChoices>({ key, quantity: initialQty });
  const [addressId, setAddressId] = useState<number>();
  const [knownIds, setKnownIds] = useState<number[]>([]);
  const choices = held.key === key ? held : { key, quantity: initialQty };

  return {
    ...choices,
    addressId,
    knownIds,
    setQuantity: (quantity: number) => setHeld({ ...choices, quantity }),
    setPayToken: (payToken: PartnerPayToken) => setHeld({ ...choices, payToken }),
    setAddressId(id: number) {
      setAddressId(id);
      setKnownIds([]);
    },
    /** An address that is not among these will be a new one. */
    noteAddresses: setKnownIds,
  };
}

export type PayChoices = ReturnType<typeof usePayChoices>;
