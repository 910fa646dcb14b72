import { definePack } from '@/i18n/definePack';

/** The parcel carriers' texts. */
export const shippoStrings = definePack({
  en: {
    coItem: 'Shipped with {carrier}',
    coUnavailable: 'This shipping rate is no longer available. Please choose again.',
  },
  it: {
    coItem: 'Spedito con {carrier}',
    coUnavailable: 'Questa tariffa non è più disponibile. Scegline un’altra.',
  },
  es: {
    coItem: 'Enviado con {carrier}',
    coUnavailable: 'Esta tarifa ya no está disponible. Elige otra.',
  },
  fr: {
    coItem: 'Expédié par {carrier}',
    coUnavailable: 'Ce tarif n’est plus disponible. Choisis-en un autre.',
  },
  ru: {
    coItem: 'Доставка: {carrier}',
    coUnavailable: 'Этот тариф больше недоступен. Выберите другой.',
  },
  hi: {
    coItem: '{carrier} से शिपिंग',
    coUnavailable: 'यह शिपिंग दर अब उपलब्ध नहीं। फिर से चुनें।',
  },
  cn: {
    coItem: '由 {carrier} 配送',
    coUnavailable: '此运费方案已失效，请重新选择。',
  },
  ar: {
    coItem: 'يُشحن عبر {carrier}',
    coUnavailable: 'سعر الشحن هذا لم يعد متاحًا. اختر من جديد.',
  },
});
