/*
 * Offers the ways to top up a balance: USDC for a typed amount, a bank order, and Bitcoin where
 * the caller passes onBitcoin. TopUpSheet owns the typed amount and the creation of the pay-in,
 * while Ways draws the choices and calls back into it. The USDC and the bank path both go through
 * checkedAmount, which alerts and gives undefined for an amount that is unclear or out of bounds,
 * so neither goes on with one. Once a bank order is made, it hides the other choices until
 * BankPayOption reports it done.
 */
import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { serverWords } from '@/core/http/serverWords';
import { useMake } from '@/core/sending/useMake';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { isUnclearPrice, parsePrice } from '@/lib/amount';
import { type Submit, useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { NetworkRules } from '@/money/balance/cards/NetworkRules';
import { topUps } from '@/money/balance/client/topUps';
import type { PayInConfig } from '@/money/balance/client/WalletOffline';
import { alertWalletError } from '@/money/balance/walletErrors';
import type { BankOrder } from '@/money/payments/bank/BankOrder';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { openBankOrders } from '@/money/payments/bank/openBankOrders';
import { BtcTopUpRow } from '@/money/payments/bitcoin/topUp/BtcTopUpRow';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { formStrings } from '@/ui/screen/formStrings';
import { Typography } from '@/ui/text/Typography';

import { topUpAmount } from './payInRules';

/**
 * The typed text is matched to these by its number: "25" marks the second, while "12,5" reads as
 * 12.5 and marks none. They do not follow cfg, so a preset outside its bounds is turned down like
 * a typed amount.
 */
const PRESETS = [10, 25, 50, 100, 250].map((value) => ({ value, label: `${value} USDC` }));

interface Props {
  visible: boolean;
  cfg: PayInConfig;
  onClose: () => void;
  onHidden?: () => void;
  /** Also after a failure, since the service may hold it all the same. */
  onCreated: () => void;
  onBitcoin?: () => void;
}

/**
 * The typed text, the making and the submission share this key, which ties them to the same piece
 * of work. As a constant it is also the same array at every render.
 */
const WHAT = ['top-up'];

/**
 * The rest, named sheet, holds visible, onClose and onHidden, which go on to Sheet as they are.
 * Its onClose also serves as the end of a creation and as the way out of Ways.
 */
export function TopUpSheet({ cfg, onCreated, onBitcoin, ...sheet }: Props) {
  const s = usePack(balanceStrings);
  const { maybeSent, notSent } = usePack(formStrings);
  const [typed, setTyped] = useTyped(WHAT, '25');
  const make = useMake(topUps, WHAT);
  const bounds = { min: cfg.minAmount, max: cfg.maxAmount };

  /** Tells the member what is wrong with the amount. */
  function checkedAmount() {
    // Text that parsePrice cannot read clearly and a number outside the bounds both end as
    // undefined here; isUnclearPrice then tells them apart for the message.
    const amount = topUpAmount(typed, cfg);
    if (amount === undefined)
      showAlert({
        title: isUnclearPrice(typed) ? s.walletAmountDecimals : fill(s.walletAmountRange, bounds),
      });
    return amount;
  }

  // Only a refusal is taken as proof that nothing was made, so it gets the words of the server, or
  // notSent where there are none. Any other failure, such as a lost answer, leaves the outcome
  // open and gets maybeSent.
  function explain(error: unknown) {
    alertWalletError(isRefusal(error) ? (serverWords(error) ?? notSent) : maybeSent);
    onCreated();
  }

  // False marks a run that stopped at the amount: nothing was made and the parent is not told.
  // When make throws, the onCreated below it is skipped and explain calls it instead.
  const creation = useSubmit(
    async () => {
      const amount = checkedAmount();
      if (amount === undefined) return false;
      await make(amount);
      onCreated();
      return true;
    },
    { what: WHAT, isStep: true, onError: explain, onDone: sheet.onClose },
  );

  return (
    <Sheet
      {...sheet}
      sending={creation}
      title={s.walletTopUpTitle}
      closeOnBackdrop={false}
      contentStyle={styles.content}
    >
      <Ways
        typed={typed}
        onType={setTyped}
        hint={fill(s.walletTopUpBounds, bounds)}
        creation={creation}
        checkedAmount={checkedAmount}
        onBitcoin={onBitcoin}
        onLeave={sheet.onClose}
      />
    </Sheet>
  );
}

interface WaysProps {
  typed: string;
  onType: (typed: string) => void;
  hint: string;
  creation: Submit<[]>;
  /**
   * Shows its own alert, so a caller only has to stop on undefined.
   */
  checkedAmount: () => number | undefined;
  onBitcoin?: () => void;
  onLeave: () => void;
}

/** New at every opening, so that an order which is ready late takes no place in the next one. */
function Ways({ typed, onType, hint, creation, checkedAmount, onBitcoin, onLeave }: WaysProps) {
  const common = useStrings();
  const s = usePack(balanceStrings);
  const { btoTopupHint } = usePack(bankStrings);
  // A bank order gets the sheet to itself: under the USDC form it would open out of sight.
  const [showsOrder, setShowsOrder] = useState(false);

  // The form comes back in either case. A pending order was merely put away, so the sheet stays
  // open for another choice; any other status, such as that of a paid transfer, closes the sheet
  // too.
  function putAway({ status }: BankOrder) {
    setShowsOrder(false);
    if (status !== 'pending') onLeave();
  }

  // Reads the amount when the order is asked for, so the bank path uses what the field holds at
  // that moment.
  function bankOrderBody() {
    const amount = checkedAmount();
    return amount === undefined ? undefined : { amount };
  }

  return (
    <>
      {!showsOrder && (
        <>
          <Typography color="mute">{s.walletTopUpText}</Typography>
          <NetworkRules compact />
          <BrandSegmented
            options={PRESETS}
            value={parsePrice(typed)?.toNumber()}
            onChange={(amount) => onType(String(amount))}
          />
          <BrandInput
            label="USDC"
            hint={hint}
            keyboardType="decimal-pad"
            value={typed}
            onChangeText={onType}
            style={styles.field}
          />
          <BrandButton title={common.continue} loading={creation.busy} onPress={creation.submit} />
        </>
      )}
      <BankPayOption
        inline
        kind="topup"
        hint={btoTopupHint}
        body={bankOrderBody}
        onCreated={() => setShowsOrder(true)}
        onDone={putAway}
        onOpenList={() => {
          // Leaves the sheet first, so that the list of orders does not open while the sheet is
          // still asked to be visible.
          onLeave();
          openBankOrders();
        }}
      />
      {onBitcoin && !showsOrder && <BtcTopUpRow active onPress={onBitcoin} />}
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  field: { marginBottom: 0 },
});
