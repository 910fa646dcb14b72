/*
 * Asks for a last confirmation before paying, with the totals and the amount in the chosen token.
 * It keeps no state of its own: the order and the placing come from the caller, so the sheet and
 * the screen beneath it share one quote and one paying flag.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import { fmtToken } from '@/market/checkout/client/payTokens';
import { BigButton } from '@/ui/buttons/BigButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { EMPTY_OR_PAID } from './errorText';
import { OrderTotals } from './OrderTotals';
import type { Order } from './useOrder';
import { usePlaceOrder } from './usePlaceOrder';

interface Props {
  order: Order;
  /**
   * The caller's own result is passed in; the hook is named here only for its type.
   */
  placing: ReturnType<typeof usePlaceOrder>;
}

export function ConfirmPaymentSheet({ order, placing: { sheet, pay, paying, error } }: Props) {
  const strings = usePack(checkoutStrings);
  const { retry } = useStrings();
  const { quote, token } = order;

  // A failed quote turns the pay button into a retry that refreshes the order. EMPTY_OR_PAID is
  // the exception: the pay button stays, disabled as long as there is no quote. When the quote and
  // the placing fail with the same text, only the danger notice shows it.
  return (
    <Sheet
      {...sheet.props}
      title={strings.confirmTitle}
      busy={paying}
      footer={
        order.quoteError && order.quoteError !== EMPTY_OR_PAID ? (
          <BigButton title={retry} icon="refresh-cw" onPress={() => void order.refresh()} />
        ) : (
          <BigButton title={strings.confirm} icon="lock" loading={paying} disabled={!quote} onPress={pay} />
        )
      }
    >
      <View style={styles.content}>
        <OrderTotals order={order} />
        {quote && (
          <Typography variant="heading" center>
            {fill(strings.payAmount, { amount: fmtToken(quote.totalToken, token) })}
          </Typography>
        )}
        <Typography variant="caption" center>
          {strings.confirmHint}
        </Typography>
        {error && <Notice tone="danger" message={error} />}
        {order.quoteError && order.quoteError !== error && (
          <Notice tone="warning" message={order.quoteError} />
        )}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 10 } });
