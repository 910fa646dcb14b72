/*
 * Draws the card row among the ways to pay, and above it the sheets that a card payment opens. A
 * tap fetches the input through body and hands it to useStripePay, which holds the payment's
 * state; the component keeps none of its own. What the hook reports then decides which overlay is
 * drawn: the terms, the hosted page or the result. Closing one calls back into the hook, which
 * decides what is shown next.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { PAY_BADGE_SIZE, PayOptionRow } from '@/money/payments/PayOptionRow';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { cardPayStrings } from './cardPayStrings';
import type { PaymentSession } from './PaymentSession';
import { StripeCheckoutModal } from './StripeCheckoutModal';
import { StripeResultSheet } from './StripeResultSheet';
import { StripeTermsSheet } from './StripeTermsSheet';
import { useStripePay } from './useStripePay';

interface Props {
  /** The payment's input, or nothing while the screen is not ready. */
  body: () => object | undefined;
  /** Whether nothing else pays for it already. */
  mayPay: () => Promise<boolean>;
  /**
   * Blocks the row alone; a sheet that is already open stays.
   */
  disabled?: boolean;
  /**
   * While it is false, the hook passes no key for loading the card settings. Left out, it counts
   * as true.
   */
  active?: boolean;
  /** Also called when the money only reached the balance: see `creditedToBalance`. */
  onCredited?: (session: PaymentSession) => void;
  style?: StyleProp<ViewStyle>;
}

export function StripePayOption({ body, mayPay, disabled, active, onCredited, style }: Props) {
  const strings = usePack(cardPayStrings);
  const card = useStripePay(mayPay, active, onCredited);
  // Also hides the row while the settings are still loading. The hooks have to stay above this
  // return, since React needs the same hooks in each render.
  if (!card.available) return null;

  function start() {
    // Read at the tap and not while rendering, so the payment gets the input as it is at that
    // moment. Without one, the tap does nothing.
    const input = body();
    if (input) card.pay(input);
  }

  // The hosted page has one handler for both of its ends, because neither proves a payment: the
  // session that is read again does. The count as the result sheet's key mounts a new sheet after
  // each closing, with fresh state.
  return (
    <>
      <PayOptionRow
        badge={
          <View aria-hidden style={styles.disc}>
            <Text style={styles.letter}>S</Text>
          </View>
        }
        title={strings.spPay}
        hint={dotted(strings.spPayHint, card.testMode && strings.spTestMode)}
        busy={card.busy}
        disabled={disabled}
        onPress={start}
        style={style}
      />
      {card.pendingIntent && (
        <StripeTermsSheet
          intent={card.pendingIntent}
          onConfirm={card.confirmTerms}
          onClose={card.closeTerms}
        />
      )}
      {card.web && <StripeCheckoutModal url={card.web} onReturn={card.closeWeb} onClose={card.closeWeb} />}
      {card.result && (
        <StripeResultSheet
          key={card.timesClosed}
          session={card.result}
          isEarlier={card.isEarlier}
          onClose={card.closeResult}
        />
      )}
    </>
  );
}

/**
 * Aspect ratio 1 makes a square of the badge's width, and a radius of 999 rounds it into a disc.
 */
const styles = StyleSheet.create({
  disc: {
    width: PAY_BADGE_SIZE,
    aspectRatio: 1,
    borderRadius: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#635BFF',
  },
  letter: { fontFamily: fonts.Anton, fontSize: 20, color: P.white },
});
