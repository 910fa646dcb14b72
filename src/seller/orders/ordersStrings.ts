/*
 * Holds the words of the seller's order list in eight languages, each with the same four keys.
 */
import { definePack } from '@/i18n/definePack';

/**
 * A new key belongs in every language. Where a language does not tell one from many, as in Hindi
 * and Chinese, both item keys hold the same word; the Russian plural brackets its second ending.
 */
export const ordersStrings = definePack({
  en: {
    search: 'Filter orders',
    noorder: 'No orders yet',
    item: 'item',
    items: 'items',
  },
  it: {
    search: 'Filtra gli ordini',
    noorder: 'Ancora nessun ordine',
    item: 'articolo',
    items: 'articoli',
  },
  es: {
    search: 'Filtrar pedidos',
    noorder: 'Aún no hay pedidos',
    item: 'artículo',
    items: 'artículos',
  },
  fr: {
    search: 'Filtrer les commandes',
    noorder: 'Pas encore de commandes',
    item: 'article',
    items: 'articles',
  },
  ru: {
    search: 'Найти заказ',
    noorder: 'Заказов пока нет',
    item: 'товар',
    items: 'товара(ов)',
  },
  hi: {
    search: 'ऑर्डर छाँटें',
    noorder: 'अभी कोई ऑर्डर नहीं',
    item: 'आइटम',
    items: 'आइटम',
  },
  cn: {
    search: '筛选订单',
    noorder: '暂无订单',
    item: '件商品',
    items: '件商品',
  },
  ar: {
    search: 'تصفية الطلبات',
    noorder: 'لا توجد طلبات بعد',
    item: 'منتج',
    items: 'منتجات',
  },
});
