import { definePack } from '@/i18n/definePack';

/** What the form answers in English everywhere. */
export const productFormTexts = definePack(
  {
    en: {
      edited: 'Product edit successfully',
      editFailed: 'We couldn’t save your product changes. Please try again later',
      createFailed: 'We couldn’t save your product. Please try again.',
      skuTaken: 'A product with this SKU already exists. Please enter a unique SKU',
      tooLarge: 'Image size is to large ',
      addingVariants: 'Adding variants...',
      noProductId: 'Product id not found',

      addVariant: 'Add Variant',
      wantVariants: 'Do you want to\nadd variants now?',
      variantsLater: 'You always have the possibility to add variants later clicking on the product.',
      no: 'NO',
      yes: 'YES',

      pendingTitle: 'Store under review',
      pendingBanner: "{store} waiting for admin approval. You can create products once it's approved.",
      pendingText:
        "{store} hasn't been approved by the Corvanta team yet. You can't publish products until the store is approved.",
      yourStore: 'Your store',
      pendingEyebrow: 'Seller mode · Store',
      stepCreated: 'Store created',
      stepReview: 'Admin review in progress',
      stepProducts: 'Add your products',
      pendingNote: "You'll be able to add products as soon as the store is approved. Your draft stays here.",
      myStores: 'My stores',
      gotIt: 'Got it',
    },
  },
  { limited: true },
);
