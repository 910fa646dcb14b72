import { definePack } from '@/i18n/definePack';

/** @provisional What the checkout needs of the courier's and the carriers' texts. */
export const deliveryStrings = definePack({
  en: {
    coItemDrive: 'Delivered today by Corvanta Drive',
    coUnavailable: "Corvanta Drive isn't available for this shop anymore: usual shipping is back.",
    coItem: 'Shipped with {carrier}',
    rateUnavailable: 'This shipping rate is no longer available. Please choose again.',
  },
});
