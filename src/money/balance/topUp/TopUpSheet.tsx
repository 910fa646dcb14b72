import { useState } from 'react';

import { codeOf } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { NetworkRules } from '@/money/balance/cards/NetworkRules';
import { WalletOffline, type PayInConfig } from '@/money/balance/client/WalletOffline';
import { alertWalletError } from '@/money/balance/walletErrors';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { BtcTopUpRow } from '@/money/payments/bitcoin/topUp/BtcTopUpRow';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { topUpAmount } from './payInRules';

const PRESETS = [10, 25, 50, 100, 250].map((value) => ({ value, label: `${value} USDC` }));

interface Props {
  visible: boolean;
  cfg: PayInConfig;
  onClose: () => void;
  onHidden?: () => void;
  onCreated: () => void;
  onBitcoin?: () => void;
}

export function TopUpSheet({ cfg, onCreated, onBitcoin, ...sheet }: Props) {
  const common = useStrings();
  const s = usePack(balanceStrings);
  const { btoTopupHint } = usePack(bankStrings);
  const [typed, setTyped] = useState('25');
  // A bank order gets the sheet to itself: under the USDC form it would open out of sight.
  const [showsOrder, setShowsOrder] = useState(false);
  useOnChange(sheet.visible, () => sheet.visible && setShowsOrder(false));
  const bounds = { min: cfg.minAmount, max: cfg.maxAmount };

  /** Tells the member when the amount is out of range. */
  function checkedAmount() {
    const amount = topUpAmount(typed, cfg);
    if (amount === undefined) showAlert({ title: fill(s.walletAmountRange, bounds) });
    return amount;
  }

  function bankOrderBody() {
    const amount = checkedAmount();
    return amount === undefined ? undefined : { amount };
  }

  const creation = useSubmit(
    async () => {
      const amount = checkedAmount();
      if (amount === undefined) return;
      await WalletOffline.createPayIn(amount);
      onCreated();
      sheet.onClose();
    },
    (error) => alertWalletError(codeOf(error)),
  );

  return (
    <Sheet {...sheet} title={s.walletTopUpTitle} closeOnBackdrop={false} contentStyle={styles.content}>
      {!showsOrder && (
        <>
          <Typography color="mute">{s.walletTopUpText}</Typography>
          <NetworkRules compact />
          <BrandSegmented
            options={PRESETS}
            value={Number(typed)}
            onChange={(amount) => setTyped(String(amount))}
          />
          <BrandInput
            label="USDC"
            hint={fill(s.walletTopUpBounds, bounds)}
            keyboardType="decimal-pad"
            value={typed}
            onChangeText={setTyped}
            style={styles.field}
          />
          <BrandButton title={common.continue} loading={creation.busy} onPress={() => creation.submit()} />
        </>
      )}
      <BankPayOption
        inline
        kind="topup"
        active={sheet.visible}
        hint={btoTopupHint}
        body={bankOrderBody}
        onCreated={() => setShowsOrder(true)}
        onDone={() => setShowsOrder(false)}
        onLeave={sheet.onClose}
      />
      {onBitcoin && !showsOrder && <BtcTopUpRow active={sheet.visible} onPress={onBitcoin} />}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  field: { marginBottom: 0 },
});
