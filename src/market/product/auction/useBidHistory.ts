import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';

import { getBids } from './auctionApi';

/** Loads at the first opening, and again after a failure or a new bid. */
export function useBidHistory(productId: string, bidCount: number) {
  const [isOpen, setOpen] = useState(false);
  const [countAtOpening, setCountAtOpening] = useState<number>();
  const isWanted = isOpen || countAtOpening === bidCount;
  const bids = useLoad(isWanted ? [productId, bidCount] : null, () => getBids(productId));

  function toggle() {
    if (!isOpen && bids.status === 'failed') void bids.reload();
    setCountAtOpening(bidCount);
    setOpen(!isOpen);
  }

  return { isOpen, toggle, bids };
}
