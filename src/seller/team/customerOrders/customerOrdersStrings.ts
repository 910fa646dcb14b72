/*
 * Holds the texts for a customer's orders, for the screen as well as its cards, with the same five
 * keys in each of eight languages.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The card writes the count in front and takes `item` for exactly 1 and `items` for any other
 * number, so 0 reads '0 items'. Russian, Hindi and Chinese repeat one text under both keys,
 * because the card picks the key in the same way for every language.
 */
export const customerOrdersStrings = definePack({
  en: {
    CustomerOrders: 'Customer orders',
    Noitems: 'No orders yet',
    item: 'item',
    items: 'items',
    cancelled: 'Cancelled',
  },
  it: {
    CustomerOrders: 'Ordini del cliente',
    Noitems: 'Ancora nessun ordine',
    item: 'articolo',
    items: 'articoli',
    cancelled: 'Annullato',
  },
  es: {
    CustomerOrders: 'Pedidos del cliente',
    Noitems: 'Aún no hay pedidos',
    item: 'artículo',
    items: 'artículos',
    cancelled: 'Cancelado',
  },
  fr: {
    CustomerOrders: 'Commandes du client',
    Noitems: 'Aucune commande pour l’instant',
    item: 'article',
    items: 'articles',
    cancelled: 'Annulée',
  },
  ru: {
    CustomerOrders: 'Заказы покупателя',
    Noitems: 'Заказов пока нет',
    item: 'шт.',
    items: 'шт.',
    cancelled: 'Отменён',
  },
  hi: {
    CustomerOrders: 'ग्राहक के ऑर्डर',
    Noitems: 'अभी कोई ऑर्डर नहीं',
    item: 'आइटम',
    items: 'आइटम',
    cancelled: 'रद्द',
  },
  cn: {
    CustomerOrders: '客户订单',
    Noitems: '还没有订单',
    item: '件商品',
    items: '件商品',
    cancelled: '已取消',
  },
  ar: {
    CustomerOrders: 'طلبات العميل',
    Noitems: 'لا طلبات بعد',
    item: 'منتج',
    items: 'منتجات',
    cancelled: 'ملغى',
  },
});
