/*
 * Holds the label that `ProductLinkCard` shows above a product's name, under one key in each of
 * eight languages.
 */
import { definePack } from '@/i18n/definePack';

export const attachmentStrings = definePack({
  en: { viewProductCta: 'View product' },
  it: { viewProductCta: 'Vedi prodotto' },
  es: {
    viewProductCta: 'Ver producto',
  },
  fr: {
    viewProductCta: 'Voir le produit',
  },
  ru: {
    viewProductCta: 'Смотреть товар',
  },
  hi: {
    viewProductCta: 'प्रोडक्ट देखें',
  },
  cn: {
    viewProductCta: '查看商品',
  },
  ar: {
    viewProductCta: 'عرض المنتج',
  },
});
