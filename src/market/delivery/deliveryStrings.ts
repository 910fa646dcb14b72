import { definePack } from '@/i18n/definePack';

/** @provisional What the checkout needs of the courier's and the carriers' texts. */
export const deliveryStrings = definePack({
  en: {
    coItemDrive: 'Delivered today by Corvanta Drive',
    coUnavailable: "Corvanta Drive isn't available for this shop anymore: usual shipping is back.",
    coItem: 'Shipped with {carrier}',
    rateUnavailable: 'This shipping rate is no longer available. Please choose again.',
  },
  it: {
    coItemDrive: 'Consegnato oggi da Corvanta Drive',
    coUnavailable: 'Corvanta Drive non è più disponibile per questo negozio: torna la spedizione normale.',
    coItem: 'Spedito con {carrier}',
    rateUnavailable: 'Questa tariffa non è più disponibile. Scegline un’altra.',
  },
  es: {
    coItemDrive: 'Entrega hoy con Corvanta Drive',
    coUnavailable: 'Corvanta Drive ya no está disponible en esta tienda: vuelve el envío habitual.',
    coItem: 'Enviado con {carrier}',
    rateUnavailable: 'Esta tarifa ya no está disponible. Elige otra.',
  },
  fr: {
    coItemDrive: 'Livré aujourd’hui par Corvanta Drive',
    coUnavailable:
      'Corvanta Drive n’est plus disponible pour cette boutique : retour à la livraison habituelle.',
    coItem: 'Expédié par {carrier}',
    rateUnavailable: 'Ce tarif n’est plus disponible. Choisis-en un autre.',
  },
  ru: {
    coItemDrive: 'Corvanta Drive доставит сегодня',
    coUnavailable: 'Corvanta Drive больше недоступен для этого магазина: выбрана обычная доставка.',
    coItem: 'Доставка: {carrier}',
    rateUnavailable: 'Этот тариф больше недоступен. Выберите другой.',
  },
  hi: {
    coItemDrive: 'Corvanta Drive से आज डिलीवरी',
    coUnavailable: 'इस स्टोर के लिए Corvanta Drive अब उपलब्ध नहीं: सामान्य शिपिंग लागू है।',
    coItem: '{carrier} से शिपिंग',
    rateUnavailable: 'यह शिपिंग दर अब उपलब्ध नहीं। फिर से चुनें।',
  },
  cn: {
    coItemDrive: 'Corvanta Drive 今日送达',
    coUnavailable: '此店铺已不支持 Corvanta Drive，已恢复普通配送。',
    coItem: '由 {carrier} 配送',
    rateUnavailable: '此运费方案已失效，请重新选择。',
  },
  ar: {
    coItemDrive: 'يصل اليوم عبر Corvanta Drive',
    coUnavailable: 'لم يعد Corvanta Drive متاحًا لهذا المتجر: عدنا إلى الشحن المعتاد.',
    coItem: 'يُشحن عبر {carrier}',
    rateUnavailable: 'سعر الشحن هذا لم يعد متاحًا. اختر من جديد.',
  },
});
