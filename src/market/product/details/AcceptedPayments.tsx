/*
 * Asks StripePay for its card configuration, reads one feature switch, and turns the two answers
 * into the list of methods that PayMethods draws as badges. Until the configuration has data the
 * card methods are left out, while the bank transfer depends on the switch alone.
 */
import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useTurn } from '@/lib/useTurn';
import { MARKET_ORDER, StripePay } from '@/market/checkout/card/StripePay';
import { productStrings } from '@/market/product/productStrings';

import { type PayMethod, PayMethods } from './PayMethods';

const CARD_METHODS: PayMethod[] = ['card', 'apple_pay', 'google_pay', 'paypal', 'klarna'];
const BANK_METHODS: PayMethod[] = ['sepa_bank_transfer'];

/** The ways to pay that the checkout offers. */
export function AcceptedPayments({ price }: { price: number }) {
  const { payMethods: title, sepaTransfer, giftCard, payIn3 } = usePack(productStrings);
  const takesTransfers = useFeature('fundJoin');
  const { data: cards, status } = useLoad(['card-payments'], () => StripePay.config(MARKET_ORDER));
  useTurn(status === 'loading');
  // All five card methods stand or fall together: available with the switch off gives five
  // entries, no data with the switch on gives one.
  const methods = [...(cards?.available ? CARD_METHODS : []), ...(takesTransfers ? BANK_METHODS : [])];

  return <PayMethods methods={methods} price={price} labels={{ title, sepaTransfer, giftCard, payIn3 }} />;
}
