import { bfDict } from '@/config/season/seasonTexts';
import { plainWords } from '@/core/sending/plainWords';
import { getLanguage } from '@/i18n/appLanguage';
import { getPack } from '@/i18n/usePack';
import { gateReason } from '@/seller/gate/gateReason';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { productFormTexts } from '@/seller/products/form/productFormTexts';

import type { Refusal } from './refusalOf';

/** Says why a product was refused, where that opens no dialog. `otherwise` stands for what the server gives no words for. */
export function refusalWords(refusal: Refusal, otherwise: string): string {
  if (refusal.kind === 'gate') return gateReason(refusal.code);
  if (refusal.kind === 'other') return plainWords(refusal.message, otherwise);
  const { tooLarge, skuTaken } = getPack(productFormTexts);
  const words: Partial<Record<Refusal['kind'], string>> = {
    tooLarge,
    skuTaken,
    priceLocked: bfDict(getLanguage()).err_BF_PRICE_LOCKED,
    notAllowed: getPack(sellerStrings).notAllowed,
  };
  return words[refusal.kind] ?? otherwise;
}
