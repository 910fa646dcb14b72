import { definePack } from '@/i18n/definePack';

export const attachmentStrings = definePack({
  en: { viewProductCta: 'View product' },
  it: { viewProductCta: 'Vedi prodotto' },
});
