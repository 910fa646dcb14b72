import { definePack } from '@/i18n/definePack';

/** What is said around the marketplace's own label, alike in every language. */
export const htmlLabelStrings = definePack(
  {
    en: {
      order: 'Order · {id}',
      title: 'Shipping label',
      print: 'Save / Print',
      noOrigin: 'Add your store address first',
      noOriginHint:
        'The label needs the address you ship from. Set it in Menu → Shipping & delivery → Shipping origin.',
      setOrigin: 'Set shipping origin',
      noAddress: 'This order has no delivery address',
      noAddressHint: 'Ask the buyer to add a delivery address, then try again.',
      failed: 'Could not create the label',
    },
  },
  { limited: true },
);
