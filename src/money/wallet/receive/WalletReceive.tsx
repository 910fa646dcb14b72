/*
 * Chooses what the receive screen shows: a loading state until the bound address has been checked,
 * then that address, or the way to add funds where there is none. The route's address counts only
 * as long as the bound one has not changed since mounting.
 */
import { useState } from 'react';

import { useBoundAddress } from '@/money/keys/useBoundAddress';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { LoadingState } from '@/ui/states/LoadingState';

import { AddFunds } from './AddFunds';
import { ReceiveAddress } from './ReceiveAddress';

export function WalletReceive() {
  const { address: opened } = useRouteParams(screens.walletReceive);
  const bound = useBoundAddress();
  // Keeps the first render's value, as no setter is taken. With A known, the route's address is
  // shown while A stays bound; once B is bound, B is shown instead.
  const [known] = useState(bound.address);
  // What is sent to an address that another phone has replaced may be lost.
  const address = bound.address === known ? opened : bound.address;

  if (!bound.isChecked)
    return (
      <WalletPage back={<BackChevron />}>
        <LoadingState />
      </WalletPage>
    );
  return address ? <ReceiveAddress address={address} /> : <AddFunds />;
}
