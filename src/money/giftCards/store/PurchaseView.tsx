/*
 * Shows a quote and runs the payment for it from a balance, with USDC, by bank transfer or with
 * bitcoin. The balance way reads the price again, asks for consent and then yields a card or an
 * explained refusal. The USDC and bank ways start a payment, close the sheet and hand the rest to
 * the store. All of them share one busy flag, which disables the other buttons and tells the sheet
 * to stay open.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { tokenText } from '@/core/format/money/money';
import { readCodeInMessage } from '@/core/http/readServerText';
import { agreeToPrice } from '@/core/payment/agreeToPrice';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { usePayment } from '@/core/payment/usePayment';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { GiftFace } from '@/money/giftCards/covers/GiftFace';
import { GiftError } from '@/money/giftCards/giftApi';
import type { GiftCard } from '@/money/giftCards/GiftCard';
import { GiftCards, giftPayIns, giftTransfers } from '@/money/giftCards/GiftCards';
import type { GiftQuote } from '@/money/giftCards/GiftCatalog';
import { asVcvq, giftMoney } from '@/money/giftCards/giftMoney';
import type { GiftBankOrder } from '@/money/giftCards/GiftPurchase';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { bankOrderErrorText } from '@/money/payments/bank/bankOrderErrorText';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import type { TokenRates } from '@/money/region/TokenRates';
import { confirmAlert } from '@/platform/confirmAlert';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { alertGiftError, errorTextOf } from './alertGiftError';
import { PayTokens } from './PayTokens';
import type { Offer } from './useOffer';

/**
 * Digits after the point in the exchange rate line: 1.08347 reads as 1.0835.
 */
const RATE_DECIMALS = 4;

interface Props {
  offer: Offer;
  balances: WalletOfflineBalances | undefined;
  rates: TokenRates | null;
  onPayWith: (token: BalanceToken) => void;
  /** While it is on, the sheet stays open. */
  onPaying: (isPaying: boolean) => void;
  /** Leaves the sheet for the wallet, and finds it open on the way back. */
  onTopUp: () => void;
  onIssued: (card: GiftCard) => void;
  onChanged: () => unknown;
  onBankOrder: (order: GiftBankOrder) => void;
  onClose: () => void;
  onDone: () => void;
}

/**
 * Only an undefined price becomes a dash. A price of 0 is still a price and is written out as an
 * amount.
 */
function priceTextOf({ balancePrices }: GiftQuote, token: BalanceToken) {
  const price = balancePrices[token];
  return price === undefined ? '—' : tokenText(price, token);
}

/** What a card costs, and the four ways to pay for it. */
export function PurchaseView({ offer, balances, rates, ...on }: Props) {
  const { payWith } = offer;
  const common = useStrings();
  const s = usePack(giftStrings);
  const transfers = usePack(bankStrings);
  const { wentThrough } = usePack(paymentStrings);
  const [isOrdering, setIsOrdering] = useState(false);
  // Starts from the offer and is then replaced by `priceAgain`. A changed `offer.quote` would not
  // reach this state; the sheet mounts a new view for each offer id instead. `payWith` is read
  // from the offer on every render, so switching the token needs no new quote.
  const [quote, setQuote] = useState(offer.quote);
  const { product, balancePrices, eurUsdRate } = quote;
  const { id: productId, currency, bonusPercent } = product;
  const money = (amount: number) => giftMoney(amount, currency);
  const price = balancePrices[payWith];
  const priceText = priceTextOf(quote, payWith);
  // Short only when both numbers are known. With a price of 50, a balance of 50 is enough and
  // 49.99 is not. While the balances are still unknown the button stays usable, and a lack of
  // money then comes back as a refusal.
  const isShort = price !== undefined && balances !== undefined && balances[payWith] < price;

  const balance = usePayment({
    // Without terms: until a purchase is answered, another token only repeats it.
    what: ['gift-card', productId],
    newIdAfter: 'leaving',
    confirm: (isStillHere) =>
      agreeToPrice({
        isByRate: true,
        isStillHere,
        // Builds the question from a newly fetched quote, so the member agrees to the present
        // amount and not to the one from when the sheet opened. The token can have lost its price
        // in between; the code thrown then is one that `explainRefusal` looks for.
        async read() {
          const now = await priceAgain();
          if (now.balancePrices[payWith] === undefined) throw new GiftError('PAYMENT_UNAVAILABLE');
          // Reads from `now` because `quote` in this closure is still the old one: `setQuote`
          // shows its effect only in the next render.
          const [amount, value] = [priceTextOf(now, payWith), money(now.product.totalValue)];
          return fill(s.gcbConfirmBody, { amount, value });
        },
        ask: (message) =>
          confirmAlert({
            title: s.gcbConfirmTitle,
            message,
            confirmText: s.gcbConfirm,
            cancelText: common.cancel,
          }),
      }),
    // No amount goes along, only the product, the token and the request id, so the price on the
    // screen does not decide what is charged.
    send: (requestId) => GiftCards.buyWithBalance(productId, payWith, requestId),
    // Some answers bring no card. Whoever heard nothing would buy another.
    onDone: ({ card }) => (card ? on.onIssued(card) : toast.show(wentThrough, toast.LONG)),
    onRefused: (error) => void explainRefusal(error),
  });

  /** The rates move while the sheet is open, and the price of the moment is the one that is taken. */
  async function priceAgain() {
    const fresh = await GiftCards.quote(productId);
    // The amounts on the screen need a product, so an answer without one keeps the product already
    // shown. The result is returned as well as stored, for the caller that cannot wait for a
    // render.
    const now = { ...fresh, product: fresh.product ?? product };
    setQuote(now);
    return now;
  }

  // Sorts refusals by the code found anywhere in the message, in either case. An unavailable
  // payment gets its own fixed sentence, and an unknown failure gets the general one. Only a short
  // or locked balance goes on to the question about topping up, since that is the one case where
  // more money helps.
  async function explainRefusal(error: unknown) {
    const text = errorTextOf(error);
    if (/PAYMENT_UNAVAILABLE/i.test(text)) return alertGiftError(undefined, s.gcbVcvqOff);
    if (!/INSUFFICIENT_BALANCE|VCVQ_VESTING_LOCKED/i.test(text)) return alertGiftError(error, s.gcbFailed);
    const wantsTo = await confirmAlert({
      title: s.giftCard,
      message: s.gcbNotEnough,
      confirmText: s.gcbTopUp,
      cancelText: common.cancel,
    });
    if (wantsTo) on.onTopUp();
    return undefined;
  }

  // Handed over uncalled: React runs `begin` on the first render and keeps the function it
  // returns. Pressing again after a failure therefore goes through the same starter, not a new
  // one.
  const [startPayIn] = useState(giftPayIns.begin);
  const usdc = useSubmit(
    async () => {
      await startPayIn(productId);
      toast.show(s.usdcReady, toast.LONG);
      // Closing comes before the reload, so the member does not look at a finished sheet while the
      // store fetches its lists.
      on.onDone();
      await on.onChanged();
    },
    (error) => alertGiftError(error, s.usdcFailed),
  );
  const bank = useSubmit(
    async () => {
      // Takes the quote in state, which may be newer than the offer's if a balance payment was
      // tried first. The sheet closes before the order is passed on, so the two do not compete for
      // the screen.
      const order = await giftTransfers.begin()(quote);
      on.onDone();
      on.onBankOrder(order);
    },
    // Of the transfers' codes the member would learn nothing.
    (error) =>
      alertGiftError(
        readCodeInMessage(errorTextOf(error)) ? undefined : error,
        bankOrderErrorText(error, transfers),
      ),
  );

  // Three flags come from the submit hooks here and the fourth from the bitcoin option. Any one of
  // them locks the other ways, so that two payments for the same card cannot be started side by
  // side from this view.
  const isPaying = balance.busy || usdc.busy || bank.busy || isOrdering;
  // The parent's callback may be a new function on every render. As an effect event it is called
  // in its latest form without being a dependency, so the effect runs only when `isPaying`
  // changes.
  const tellPaying = useEffectEvent(on.onPaying);
  useEffect(() => {
    tellPaying(isPaying);
    // Also runs on unmount. When the issued card replaces this view in mid-payment, the sheet
    // would otherwise keep believing that a payment is running and refuse to close.
    return () => tellPaying(false);
  }, [isPaying]);

  return (
    <View style={styles.view}>
      <GiftFace
        image={product.image}
        amount={money(product.faceAmount)}
        bonusPercent={bonusPercent}
        radius={16}
        border={3}
        shadow={4}
      />
      <View>
        <Text style={brand.eyebrow}>{`${s.giftCard} · ${currency}`}</Text>
        <Text style={[cs.anton, styles.value]}>
          {`${money(product.faceAmount)} → ${money(product.totalValue)}`}
        </Text>
        <Text style={[cs.body, styles.vcvq]}>{`= ${asVcvq(product.totalValue, currency, rates)}`}</Text>
      </View>
      <FramedCard>
        <Line label={s.gcbCardValue} value={money(product.faceAmount)} />
        <Line label={fill(s.bonusLine, { n: bonusPercent })} value={`+${money(product.bonusAmount)}`} />
        <View style={styles.rule} />
        <Line strong label={s.gcbYouPay} value={priceText} />
        {eurUsdRate !== undefined && (
          <Text style={cs.mute}>{`1 EUR = ${eurUsdRate.toFixed(RATE_DECIMALS)} USD`}</Text>
        )}
      </FramedCard>
      <Text style={cs.name}>{s.gcbPayFrom}</Text>
      <PayTokens
        prices={balancePrices}
        balances={balances}
        value={payWith}
        disabled={isPaying}
        onChange={on.onPayWith}
      />
      <BigButton
        title={fill(s.gcbPayCta, { amount: priceText })}
        loading={balance.busy}
        disabled={isPaying || price === undefined || isShort}
        onPress={balance.pay}
      />
      {isShort ? (
        <TextButton underlined title={fill(s.gcbShortTopUp, { token: payWith })} onPress={on.onTopUp} />
      ) : (
        <Text style={[cs.mute, styles.hint]}>{s.gcbInstant}</Text>
      )}
      {quote.usdcPayInAvailable && (
        <OtherWay
          title={s.gcbPayUsdc}
          hint={s.gcbUsdcHint}
          loading={usdc.busy}
          disabled={isPaying}
          onPress={usdc.submit}
        />
      )}
      {quote.bankTransferAvailable && (
        <OtherWay
          title={s.gcbPayBank}
          hint={s.gcbBankHint}
          loading={bank.busy}
          disabled={isPaying}
          onPress={bank.submit}
        />
      )}
      <BtcPayOption
        inline
        active
        kind="giftcard"
        body={() => ({ productId })}
        disabled={isPaying}
        onCreating={setIsOrdering}
        onChange={() => void on.onChanged()}
      />
      <TextButton underlined title={common.cancel} disabled={isPaying} onPress={on.onClose} />
    </View>
  );
}

interface OtherWayProps {
  title: string;
  hint: string;
  loading: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Everything but the hint goes straight to the button. `loading` belongs to this one way, while
 * `disabled` is shared, so a button can be locked without showing a spinner.
 */
const OtherWay = ({ hint, ...button }: OtherWayProps) => (
  <View>
    <BigButton {...button} color={P.surfaceAlt} textColor={P.ink} />
    <Text style={[cs.mute, styles.hint]}>{hint}</Text>
  </View>
);

const styles = StyleSheet.create({
  view: { gap: 12, paddingBottom: 16 },
  value: { fontSize: 26, lineHeight: 36 },
  vcvq: { color: P.accent },
  rule: { height: 1, marginVertical: 6, backgroundColor: P.line },
  hint: { marginTop: 4, textAlign: 'center' },
});
