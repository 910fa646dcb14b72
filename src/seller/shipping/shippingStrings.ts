/*
 * Holds the texts about shipping profiles in eight languages, each with the same three keys.
 */
import { definePack } from '@/i18n/definePack';

/**
 * A new key has to be added under every language to keep the sets equal. The texts contain no
 * placeholders, so they can be shown as they are. The French one uses a typographic apostrophe,
 * which doesn't end the single-quoted string.
 */
export const shippingStrings = definePack({
  en: {
    ShippingDelivery: 'Shipping & delivery',
    newShipping: 'New shipping profile',
    allRates: 'DHL calculates the rates of these stores.',
  },
  it: {
    ShippingDelivery: 'Spedizione e consegna',
    newShipping: 'Nuovo profilo di spedizione',
    allRates: 'Le tariffe di questi negozi le calcola DHL.',
  },
  es: {
    ShippingDelivery: 'Envío y entrega',
    newShipping: 'Nuevo perfil de envío',
    allRates: 'DHL calcula las tarifas de estas tiendas.',
  },
  fr: {
    ShippingDelivery: 'Expédition et livraison',
    newShipping: 'Nouveau profil d’expédition',
    allRates: 'DHL calcule les tarifs de ces boutiques.',
  },
  ru: {
    ShippingDelivery: 'Доставка',
    newShipping: 'Новый профиль доставки',
    allRates: 'Тарифы этих магазинов рассчитывает DHL.',
  },
  hi: {
    ShippingDelivery: 'शिपिंग और डिलीवरी',
    newShipping: 'नई शिपिंग प्रोफ़ाइल',
    allRates: 'इन स्टोर की दरें DHL तय करता है।',
  },
  cn: {
    ShippingDelivery: '配送设置',
    newShipping: '新建配送方案',
    allRates: '这些商店的运费由 DHL 计算。',
  },
  ar: {
    ShippingDelivery: 'الشحن والتوصيل',
    newShipping: 'ملف شحن جديد',
    allRates: 'تحسب DHL أسعار هذه المتاجر.',
  },
});
