import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';

import { TransferForm } from './TransferForm';
import { sendableBalances } from './transferRules';

interface Props {
  visible: boolean;
  balances: WalletOfflineBalances | undefined;
  initialUsername?: string;
  onClose: () => void;
  onSent: () => void;
}

export function TransferSheet({ visible, balances, initialUsername, onClose, onSent }: Props) {
  const s = usePack(balanceStrings);
  const [token, setToken] = useState<BalanceToken>('vCVQ');
  const vesting = useLoadWhile(visible, getVcvqBalance);

  // Reopened while it still slides away, the sheet would keep its form, and with it a spent request id.
  const opening = useOpeningKey(visible);

  function finish() {
    onSent();
    onClose();
  }

  return (
    <Sheet visible={visible} onClose={onClose} title={s.walletSendTitle}>
      <TransferForm
        key={opening}
        token={token}
        onTokenChange={setToken}
        sendable={sendableBalances(balances, vesting)}
        lockedVcvq={vesting?.locked ?? 0}
        initialUsername={initialUsername}
        onSent={finish}
      />
    </Sheet>
  );
}
