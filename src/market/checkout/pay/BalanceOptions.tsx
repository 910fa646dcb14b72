/*
 * Shows a pay row for each balance the member can use and, when order.isShort finds the chosen one
 * too small for the order, a warning below the rows.
 */
import { usePack } from '@/i18n/usePack';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { Notice } from '@/ui/states/Notice';

import { type PayChoice, PayOption, type PayTexts } from './PayOption';

/** The member's own balances, and the way to a top-up when the chosen one is short. */
export function BalanceOptions({ order, texts }: { order: PayChoice; texts?: PayTexts }) {
  const strings = usePack(checkoutStrings);
  const { token, balances } = order;

  // The GIFT row needs a nonzero balance or must be the current choice, so a chosen token never
  // drops out of the list. A short GIFT balance gets the warning without a top-up button; vCVQ
  // leads to 'packages', and the rest to 'topup'.
  return (
    <>
      <PayOption token="rAVUD" order={order} texts={texts} />
      <PayOption token="vCVQ" order={order} texts={texts} />
      {(Boolean(balances.GIFT) || token === 'GIFT') && <PayOption token="GIFT" order={order} texts={texts} />}
      {order.isShort(token) && (
        <Notice tone="warning" message={strings.short}>
          {token !== 'GIFT' && (
            <TextButton
              title={strings.topUp}
              onPress={() =>
                navigate(screens.corvantaPayHome, { action: token === 'vCVQ' ? 'packages' : 'topup' })
              }
            />
          )}
        </Notice>
      )}
    </>
  );
}
