/*
 * Draws one package with its price, and buys it. A press marks the row in the list and starts the
 * shared payment hook, which reads the package anew, asks the member with the price just read, and
 * buys after a yes. Paying by bank or in bitcoin leaves that path: the question is answered with
 * no, and the caller gets the id of the package. Row and question both take price and pushes from
 * offerOf, so they follow the same token.
 */
import { agreeToPrice } from '@/core/payment/agreeToPrice';
import { usePayment } from '@/core/payment/usePayment';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { altPayButtons } from '@/money/payments/altPayButtons';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { pushErrorText } from './pushErrorText';
import { pushStrings } from './pushStrings';
import { type PushPlan, ZibboPush } from './ZibboPush';

export interface PushPlanRowProps {
  storeId: string;
  plan: PushPlan;
  /** The package as it is sold at this moment, which the page then shows too. */
  readPlan: () => Promise<PushPlan | undefined>;
  token: BalanceToken;
  isHighlighted: boolean;
  /** Missing where the way to pay is not available. */
  payByBank?: (planId: string) => void;
  payInBitcoin?: (planId: string) => void;
  /** Something else is being bought or sent. */
  disabled: boolean;
  /** Its button was the last one pressed. */
  isPressed: boolean;
  onPress: () => void;
}

/** What the member pays in the token, and the pushes that they get for it. */
function offerOf({ vcvq, vusdc, credits, creditsVcvq }: PushPlan, token: BalanceToken) {
  // A package with 500 and 550 pushes, at 88 in rAVUD and 77 in vCVQ, gives 500 for "88 rAVUD" or
  // 550 for "77 vCVQ". Without a vCVQ price the price is undefined, which disables the button.
  if (token === 'rAVUD') return { pushes: credits, price: `${vusdc} rAVUD` };
  return { pushes: creditsVcvq, price: vcvq === undefined ? undefined : `${vcvq} vCVQ` };
}

export function PushPlanRow({
  storeId,
  plan,
  readPlan,
  token,
  isHighlighted,
  payByBank,
  payInBitcoin,
  disabled,
  isPressed,
  onPress,
}: PushPlanRowProps) {
  const strings = usePack(pushStrings);
  const { cancel } = useStrings();
  const btc = usePack(btcStrings);
  const { pushes, price } = offerOf(plan, token);

  // Words the question from the package as it is now, not from the plan prop, which may have been
  // on the page for hours. Gives undefined when the package is gone or has no price in this token.
  async function readQuestion() {
    const now = await readPlan();
    const offer = now && offerOf(now, token);
    return now && offer?.price ? questionOf(now, offer, strings) : undefined;
  }

  // Resolves to true only for the buy button. The other ways out all resolve to false, so the
  // payment is not left waiting for an answer.
  const ask = (message: string) =>
    new Promise<boolean>((resolve) => {
      // Stays undefined where that way to pay is missing. Otherwise the wallet's question gets its
      // no first, so that the package is not paid for twice.
      const other = (pay: typeof payByBank) =>
        pay &&
        (() => {
          resolve(false);
          pay(plan.id);
        });
      const [otherWays] = altPayButtons(btc, other(payByBank), other(payInBitcoin));
      showAlert({
        title: plan.label,
        message,
        buttons: [
          { text: cancel, style: 'cancel', onPress: () => resolve(false) },
          otherWays && {
            ...otherWays,
            // Ends the wallet's question as soon as the other ways are opened. A later no from one
            // of them changes nothing, since a promise settles once.
            onPress() {
              resolve(false);
              otherWays.onPress?.();
            },
          },
          { text: strings.zpushBuy, onPress: () => resolve(true) },
        ],
        // Needed where the alert can be closed without a button. After a button it has no effect.
        onDismiss: () => resolve(false),
      });
    });

  // One payment at a time for a store: the other packages wait too.
  const { pay, busy } = usePayment({
    what: ['push', storeId],
    terms: [plan.id, token],
    newIdAfter: 'leaving',
    // The token price follows a rate, so a small shift between question and purchase does not
    // bring the question up again.
    confirm: (isStillHere) => agreeToPrice({ isByRate: true, read: readQuestion, ask, isStillHere }),
    // The id stays the same for attempts made while the sheet is open, so a purchase whose answer
    // was lost is not charged again. Once the member has left, the next purchase gets a new id.
    send: (requestId) => ZibboPush.buy(storeId, plan.id, token, requestId),
    onDone: () => toast.show(strings.zpushBought, toast.LONG),
    onRefused: (error) => toast.show(pushErrorText(error, strings), toast.LONG),
  });

  // Marks the row before the payment begins, so that the loading state shows here and not on the
  // package pressed before.
  function press() {
    onPress();
    pay();
  }

  return (
    <View role="group" aria-label={plan.label} style={[styles.row, isHighlighted && styles.highlighted]}>
      <View style={styles.texts}>
        <Typography variant="strong">{plan.label}</Typography>
        <Typography variant="caption" color="mute">
          {`${pushes} ${strings.zpushPushes} · ${plan.priceEurNet} € + ${strings.invVat} · ${price ?? '—'}`}
        </Typography>
      </View>
      <BrandButton
        small
        title={strings.zpushBuy}
        accessibilityLabel={`${strings.zpushBuy}: ${plan.label}`}
        disabled={busy || disabled || price === undefined}
        loading={busy && isPressed}
        onPress={press}
      />
    </View>
  );
}

/**
 * Names the euro price with VAT, always with two decimals: 9.5 becomes 9.50. The empty default
 * price only serves the type, as readQuestion stops at an offer without a price.
 */
const questionOf = (
  { label, priceEurGross }: PushPlan,
  { pushes, price = '' }: ReturnType<typeof offerOf>,
  strings: StringsOf<typeof pushStrings>,
) => fill(strings.zpushBuyConfirm, { label, n: pushes, price, eur: priceEurGross.toFixed(2) });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 16 },
  highlighted: { backgroundColor: P.yellowSoft },
  texts: { flex: 1, gap: 2 },
});
