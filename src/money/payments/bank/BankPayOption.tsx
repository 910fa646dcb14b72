/*
 * Offers bank transfer as a way to pay and takes the member from the press to the order's details.
 * The press asks the host for a body, hands it to `useBankTransfer` and reports the order that
 * comes back. The hook's `result` then decides what shows: inline, the details take the row's
 * place; otherwise the row stays and a sheet opens. Closing clears the result, which brings the
 * row back or shuts the sheet.
 */
import { usePack } from '@/i18n/usePack';
import { InlinePayment } from '@/money/payments/InlinePayment';
import type { PayOptionProps } from '@/money/payments/PayOptionProps';
import { PAY_BADGE_SIZE, PayOptionRow } from '@/money/payments/PayOptionRow';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { BankOrder, BankOrderResult } from './BankOrder';
import { BankOrderSheet } from './BankOrderSheet';
import { BankOrderView } from './BankOrderView';
import { bankStrings } from './bankStrings';
import { openBankOrders } from './openBankOrders';
import { useBankTransfer } from './useBankTransfer';

interface Props extends PayOptionProps<BankOrderResult> {
  /** Leads from an order to the list of them, for a host sheet that has to go first. */
  onOpenList?: () => void;
  /** Called when the member is done with an inline order, and the row is back. */
  onDone?: (order: BankOrder) => void;
}

/** Paying by bank transfer. Draws nothing where that is not available. */
export function BankPayOption({
  kind,
  what,
  mayPay,
  body,
  hint,
  inline,
  active,
  onCreating,
  onCreated,
  onOpenList = openBankOrders,
  onDone,
  ...row
}: Props) {
  const s = usePack(bankStrings);
  const { available, busy, start, result, close } = useBankTransfer(active, onCreating, what, mayPay);

  // Stops without a word when `body` or `start` gives nothing, so `onCreated` runs only for an
  // order that exists.
  async function order() {
    const input = body();
    const created = input && (await start(kind, input));
    if (created) onCreated?.(created);
  }

  // The result is cleared before the host hears of it, so the row is already on its way back when
  // `onDone` runs.
  function putAway(order: BankOrder) {
    close();
    onDone?.(order);
  }

  // For the inline view only; `BankOrderSheet` does its own closing before it opens the list.
  function leaveForList() {
    close();
    onOpenList();
  }

  // Has to stay below the hooks, which React needs to run in the same order on every render.
  if (!available) return null;
  if (inline && result)
    return (
      <InlinePayment>
        <BankOrderView result={result} onDone={putAway} onOpenList={leaveForList} />
      </InlinePayment>
    );

  return (
    <>
      <PayOptionRow
        {...row}
        badge={
          <View style={styles.badge}>
            <Icon name="briefcase" size={18} color={P.onRed} />
          </View>
        }
        title={s.btoPayBank}
        hint={hint ?? s.btoPayBankHint}
        busy={busy !== null}
        onPress={() => void order()}
      />
      {!inline && <BankOrderSheet result={result} onClose={close} onOpenList={onOpenList} />}
    </>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: PAY_BADGE_SIZE,
    height: PAY_BADGE_SIZE,
    borderRadius: PAY_BADGE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.red,
  },
});
