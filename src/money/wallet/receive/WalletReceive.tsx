import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';

import { AddFunds } from './AddFunds';
import { ReceiveAddress } from './ReceiveAddress';

export function WalletReceive() {
  const { address } = useRouteParams(screens.walletReceive);
  return address ? <ReceiveAddress address={address} /> : <AddFunds />;
}
