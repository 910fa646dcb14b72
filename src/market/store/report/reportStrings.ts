/*
 * Holds the report sheet's texts. `KEYS` in the sheet refers to the title and placeholder entries
 * by name, so rename them together.
 */
import { definePack } from '@/i18n/definePack';

export const reportStrings = definePack({
  en: {
    ReportThisStore: 'Report this store',
    ReportThiProduct: 'Report this product',
    TelluswhatFindStore: "Tell us what's wrong with this store",
    TelluswhatFindProduct: "Tell us what's wrong with this product",
    cancel: 'Cancel',
    submit: 'Send report',
    failed: 'Something went wrong. Try again.',
  },
});
