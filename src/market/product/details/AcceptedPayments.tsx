import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { areCardsAvailable } from '@/market/checkout/card/areCardsAvailable';
import { productStrings } from '@/market/product/productStrings';

import { type PayMethod, PayMethods } from './PayMethods';

const CARD_METHODS: PayMethod[] = ['card', 'apple_pay', 'google_pay', 'paypal', 'klarna'];
const BANK_METHODS: PayMethod[] = ['sepa_bank_transfer'];

/** The ways to pay that the checkout offers. */
export function AcceptedPayments({ price }: { price: number }) {
  const { payMethods: title, sepaTransfer, giftCard, payIn3 } = usePack(productStrings);
  const takesTransfers = useFeature('fundJoin');
  const { data: takesCards } = useLoad(['card-payments'], areCardsAvailable);
  const methods = [...(takesCards ? CARD_METHODS : []), ...(takesTransfers ? BANK_METHODS : [])];

  return <PayMethods methods={methods} price={price} labels={{ title, sepaTransfer, giftCard, payIn3 }} />;
}
