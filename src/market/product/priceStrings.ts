/*
 * Words one message in eight languages, for a price that can be read as two amounts. Its two
 * examples are a thousandfold apart, as when "1.200" is typed, and use the decimal mark chosen for
 * each language.
 */
import { definePack } from '@/i18n/definePack';

export const priceStrings = definePack({
  en: { priceUnclear: 'This price can mean two amounts. Write 1200 or 1.20.' },
  it: { priceUnclear: 'Questo prezzo può indicare due importi. Scrivi 1200 o 1,20.' },
  es: { priceUnclear: 'Este precio puede significar dos importes. Escribe 1200 o 1,20.' },
  fr: { priceUnclear: 'Ce prix peut désigner deux montants. Écris 1200 ou 1,20.' },
  ru: { priceUnclear: 'Эту цену можно понять двояко. Напишите 1200 или 1,20.' },
  hi: { priceUnclear: 'इस कीमत के दो अर्थ हो सकते हैं। 1200 या 1.20 लिखें।' },
  cn: { priceUnclear: '此价格可能有两种含义。请写 1200 或 1.20。' },
  ar: { priceUnclear: 'قد يعني هذا السعر مبلغين. اكتب 1200 أو 1.20.' },
});
