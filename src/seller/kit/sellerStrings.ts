import { definePack } from '@/i18n/definePack';

/** The words that the seller's screens share. */
export const sellerStrings = definePack({
  en: {
    sellerMode: 'Seller mode',
    allStores: 'All Stores',
    orders: 'Orders',
    customers: 'Customers',
    products: 'Products',
    reports: 'Reports',
  },
  it: {
    sellerMode: 'Modalità venditore',
    allStores: 'Tutti i negozi',
    orders: 'Ordini',
    customers: 'Clienti',
    products: 'Prodotti',
    reports: 'Report',
  },
  es: {
    sellerMode: 'Modo vendedor',
    allStores: 'Todas las tiendas',
    orders: 'Pedidos',
    customers: 'Clientes',
    products: 'Productos',
    reports: 'Informes',
  },
  fr: {
    sellerMode: 'Mode vendeur',
    allStores: 'Toutes les boutiques',
    orders: 'Commandes',
    customers: 'Clients',
    products: 'Produits',
    reports: 'Rapports',
  },
  ru: {
    sellerMode: 'Режим продавца',
    allStores: 'Все магазины',
    orders: 'Заказы',
    customers: 'Покупатели',
    products: 'Товары',
    reports: 'Отчёты',
  },
  hi: {
    sellerMode: 'विक्रेता मोड',
    allStores: 'सभी स्टोर',
    orders: 'ऑर्डर',
    customers: 'ग्राहक',
    products: 'प्रोडक्ट',
    reports: 'रिपोर्ट',
  },
  cn: {
    sellerMode: '卖家模式',
    allStores: '所有店铺',
    orders: '订单',
    customers: '客户',
    products: '商品',
    reports: '报表',
  },
  ar: {
    sellerMode: 'وضع البائع',
    allStores: 'كل المتاجر',
    orders: 'الطلبات',
    customers: 'العملاء',
    products: 'المنتجات',
    reports: 'التقارير',
  },
});
