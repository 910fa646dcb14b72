/*
 * Holds the words of the checkout's header and steps in each language, for `usePack` to choose
 * from.
 */
import { definePack } from '@/i18n/definePack';

/**
 * CheckoutSteps looks up `cart`, `address` and `payment` by these very names. The Arabic eyebrow
 * begins with an invisible right-to-left mark, since its first word is in Latin letters.
 */
export const checkoutKitStrings = definePack({
  en: { eyebrow: 'Zibbo · Checkout', cart: 'Cart', address: 'Address', payment: 'Payment' },
  it: {
    eyebrow: 'Zibbo · Cassa',
    cart: 'Carrello',
    address: 'Indirizzo',
    payment: 'Pagamento',
  },
  es: {
    eyebrow: 'Zibbo · Compra',
    cart: 'Carrito',
    address: 'Dirección',
    payment: 'Pago',
  },
  fr: {
    eyebrow: 'Zibbo · Commande',
    cart: 'Panier',
    address: 'Adresse',
    payment: 'Paiement',
  },
  ru: {
    eyebrow: 'Zibbo · Оформление',
    cart: 'Корзина',
    address: 'Адрес',
    payment: 'Оплата',
  },
  hi: {
    eyebrow: 'Zibbo · चेकआउट',
    cart: 'कार्ट',
    address: 'पता',
    payment: 'भुगतान',
  },
  cn: {
    eyebrow: 'Zibbo · 结算',
    cart: '购物车',
    address: '地址',
    payment: '支付',
  },
  ar: {
    eyebrow: '‏Zibbo · إتمام الشراء',
    cart: 'السلة',
    address: 'العنوان',
    payment: 'الدفع',
  },
});
