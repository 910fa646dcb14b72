import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { productStrings } from '@/market/product/productStrings';

import { type PayMethod, PayMethods } from './PayMethods';

const CARD_METHODS: PayMethod[] = ['card', 'apple_pay', 'google_pay', 'paypal', 'klarna'];

/** The ways to pay that the checkout offers. */
export function AcceptedPayments({ price }: { price: number }) {
  const { payMethods: title, sepaTransfer, giftCard, payIn3 } = usePack(productStrings);
  const takesTransfers = useFeature('fundJoin');
  const methods: PayMethod[] = takesTransfers ? [...CARD_METHODS, 'sepa_bank_transfer'] : CARD_METHODS;

  return <PayMethods methods={methods} price={price} labels={{ title, sepaTransfer, giftCard, payIn3 }} />;
}
