import { useEffect, useEffectEvent, useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { CodedError } from '@/core/http/CodedError';
import { settleTerms, useUnsettledTerms } from '@/core/payment/unsettledTerms';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { useOnMoney } from '@/core/payment/useOnPayment';
import { usePayment } from '@/core/payment/usePayment';
import { keepLooking, timeIfCutOff, timeOfTimeout } from '@/core/sending/keepLooking';
import { useLanguage } from '@/i18n/appLanguage';
import { getPack, usePack } from '@/i18n/usePack';
import { useIsUnderWay } from '@/lib/underWay';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import {
  myWalletOrders,
  payWalletOrder,
  quoteWalletOrder,
} from '@/market/partner/client/partnerCatalogueApi';
import { isBought } from '@/market/partner/client/PartnerOrder';
import type { PartnerPayToken, PartnerQuote } from '@/market/partner/client/PartnerQuote';
import { walletPayBalances } from '@/market/partner/client/walletPayBalances';
import { refundNote } from '@/market/partner/orders/partnerOrderRules';
import { partnerOrderStrings } from '@/market/partner/orders/partnerOrderStrings';

import { partnerPayStrings } from './partnerPayStrings';
import { payErrorText, quoteProblem } from './payErrors';
import { lastTryOf, noteTry } from './payTries';
import { pickAddressId } from './pickAddressId';
import type { PayChoices } from './usePayChoices';

interface Item {
  productId: string;
  variantId: string;
}

/** What the member agrees to by paying. */
interface Terms {
  quote: PartnerQuote;
  payToken: PartnerPayToken;
}

/** What the host does about a purchase, also when the member has left. */
export interface PurchaseEvents {
  /** With each new price of the shop. */
  onQuote?: (quote: PartnerQuote) => void;
  /** Before the order is paid, in whatever way. */
  onOrder?: (orderId: string, way: 'balance' | 'bank' | 'bitcoin') => Promise<unknown>;
  /** Whether an earlier order has been paid meanwhile. Rejects when nobody knows. */
  checkBought?: () => Promise<boolean>;
  /** Without an id it is one that `checkBought` found. */
  onPaid?: (orderId?: string) => void;
}

/** Everything behind the pay sheet. `quote` is always the one for the item, address and quantity as they stand. */
export function usePartnerPayment(
  { productId, variantId }: Item,
  choices: PayChoices,
  isOpen: boolean,
  { onQuote, onOrder, checkBought, onPaid }: PurchaseEvents,
  /** Whether nothing else pays for it already. */
  mayPay: () => Promise<boolean>,
) {
  const strings = usePack(partnerPayStrings);
  const language = useLanguage();
  const withGiftCards = useFeature('giftCards');
  const tokens: PartnerPayToken[] = withGiftCards ? ['QVR', 'USDC', 'GIFT'] : ['QVR', 'USDC'];
  const [isPaid, setPaid] = useState(false);
  const [refusal, setRefusal] = useState({ text: '', choice: '' });

  const what = ['partner-order', productId, variantId];
  const unsettled = useUnsettledTerms<Terms>(what);
  const isChoosing = isOpen && !isPaid && !unsettled;

  const addresses = useLoad(isChoosing ? ['partner-addresses'] : null, CheckoutApi.myAddresses);
  const wallet = useLoad(isChoosing ? ['partner-balances', withGiftCards] : null, () =>
    walletPayBalances(withGiftCards),
  );
  useOnMoney(wallet.reload);

  const { quantity } = choices;
  const addressId = pickAddressId(addresses.data ?? [], choices.knownIds, choices.addressId);
  // What is shown counts as chosen: another phone may add an address meanwhile, which would come first.
  const keepShown = useEffectEvent(() => {
    if (addressId && addressId !== choices.addressId) choices.setAddressId(addressId);
  });
  useEffect(() => keepShown(), [addressId]);
  const quoting = useLoad(
    isChoosing && addressId ? ['partner-quote', productId, variantId, quantity, addressId] : null,
    (signal) => quoteWalletOrder({ productId, variantId, quantity, addressId: addressId ?? 0 }, signal),
  );
  useOnChange(quoting.data, () => quoting.data && onQuote?.(quoting.data));
  const quote = unsettled?.quote ?? quoting.data;

  // Whoever comes back from a top-up has more than the bill knows of.
  const isWalletNewer = (wallet.askedAt ?? 0) > (quoting.askedAt ?? 0);
  function balanceOf(token: PartnerPayToken) {
    const [held, billed] = [wallet.data?.[token], quote?.balances[token]];
    return (isWalletNewer ? (held ?? billed) : (billed ?? held)) ?? null;
  }
  const covers = (token: PartnerPayToken) => {
    const balance = balanceOf(token);
    const needed = quote?.amounts[token];
    return balance !== null && needed !== undefined && balance >= needed;
  };
  /** Without an amount this order cannot be paid so, and topping up would not help. */
  const isShort = (token: PartnerPayToken) =>
    quote?.amounts[token] !== undefined && balanceOf(token) !== null && !covers(token);
  // What is shown stays for as long as it can pay: money that comes meanwhile must not change it under a finger.
  const [offered, setOffered] = useState<PartnerPayToken>();
  const fitting = offered && covers(offered) ? offered : tokens.find(covers);
  if (fitting !== offered) setOffered(fitting);
  // A refusal for too little must not have the next tap pay with something else.
  const [refused, setRefused] = useState<PartnerPayToken>();
  const payToken = unsettled?.payToken ?? choices.payToken ?? refused ?? fitting ?? 'QVR';
  useOnCovered(quote && isShort(payToken), () => setRefusal({ text: '', choice: '' }));
  /** By the member, whatever is still loading. */
  const choice = [quantity, choices.addressId, choices.payToken].join();

  function notePaid(orderId?: string) {
    onPaid?.(orderId);
    setPaid(true);
  }

  // The order itself tells what became of a payment without an answer.
  const lostId = useIsUnderWay(what) ? '' : (unsettled?.quote.id ?? '');
  useLoad(isOpen && lostId ? ['partner-lost-payment', lostId] : null, async (signal) => {
    const findBegun = async () =>
      (await myWalletOrders(signal)).find(
        (order) => order.id === lostId && (order.status === 'PAYING' || isBought(order)),
      );
    const order = await keepLooking(findBegun, await lastTryOf([lostId]));
    if (signal.aborted || order?.status === 'PAYING') return;
    settleTerms(what);
    if (order) notePaid(order.id);
  });

  /** Also shows when an earlier order for it has been paid meanwhile. */
  async function mayBegin() {
    if (!(await mayPay())) return false;
    if (!(await checkBought?.())) return true;
    notePaid();
    return false;
  }

  const payment = usePayment({
    what,
    // A repeat after a lost answer is for the same quote, which the server charges once.
    terms: quote && { quote, payToken },
    newIdAfter: 'newTerms',
    // A repeat is charged once.
    confirm: async () => unsettled !== undefined || mayBegin(),
    async send() {
      if (!quote) throw new Error('there is no quote');
      await onOrder?.(quote.id, 'balance');
      await noteTry(quote.id, timeIfCutOff());
      const order = await payWalletOrder(quote.id, payToken).catch(async (error: unknown) => {
        await noteTry(quote.id, timeOfTimeout(error));
        throw error;
      });
      void noteTry(quote.id);
      // A repeat is answered by the order as it stands, and it may have been cancelled since.
      if (order.status === 'REFUNDED') throw new CodedError(refundNote(order, getPack(partnerOrderStrings)));
      onPaid?.(quote.id);
    },
    onDone: () => setPaid(true),
    onRefused(error) {
      setRefused(payToken);
      setRefusal({ text: payErrorText(error, payToken, strings), choice });
      void quoting.refresh();
    },
  });

  return {
    addresses,
    addressId,
    wallet,
    quote,
    isQuoting: quoting.status === 'loading',
    /** Another bill is on its way, and nobody has seen what it asks. */
    isRequoting: quoting.refreshing,
    requote: quoting.refresh,
    problem: quoting.error ? quoteProblem(quoting.error, strings, language) : undefined,
    tokens,
    payToken,
    balanceOf,
    covers,
    isShort,
    /** A payment for this item got no answer yet. `quote` is its own, and nothing can be changed. */
    isUnsettled: unsettled !== undefined,
    payError: refusal.choice === choice ? refusal.text : '',
    isPaid,
    notePaid,
    mayBegin,
    paying: payment.busy,
    pay() {
      setRefusal({ text: '', choice });
      payment.pay();
    },
  };
}

export type PartnerPayment = ReturnType<typeof usePartnerPayment>;
