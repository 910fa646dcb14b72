import { definePack } from '@/i18n/definePack';

/** The words that the seller's screens share. */
export const sellerStrings = definePack({
  en: {
    sellerMode: 'Seller mode',
    orders: 'Orders',
    customers: 'Customers',
    products: 'Products',
    reports: 'Reports',
    preview: 'Preview',
  },
  it: {
    sellerMode: 'Modalità venditore',
    orders: 'Ordini',
    customers: 'Clienti',
    products: 'Prodotti',
    reports: 'Report',
    preview: 'Anteprima',
  },
  es: {
    sellerMode: 'Modo vendedor',
    orders: 'Pedidos',
    customers: 'Clientes',
    products: 'Productos',
    reports: 'Informes',
    preview: 'Vista previa',
  },
  fr: {
    sellerMode: 'Mode vendeur',
    orders: 'Commandes',
    customers: 'Clients',
    products: 'Produits',
    reports: 'Rapports',
    preview: 'Aperçu',
  },
  ru: {
    sellerMode: 'Режим продавца',
    orders: 'Заказы',
    customers: 'Покупатели',
    products: 'Товары',
    reports: 'Отчёты',
    preview: 'Предпросмотр',
  },
  hi: {
    sellerMode: 'विक्रेता मोड',
    orders: 'ऑर्डर',
    customers: 'ग्राहक',
    products: 'प्रोडक्ट',
    reports: 'रिपोर्ट',
    preview: 'प्रीव्यू',
  },
  cn: {
    sellerMode: '卖家模式',
    orders: '订单',
    customers: '客户',
    products: '商品',
    reports: '报表',
    preview: '预览',
  },
  ar: {
    sellerMode: 'وضع البائع',
    orders: 'الطلبات',
    customers: 'العملاء',
    products: 'المنتجات',
    reports: 'التقارير',
    preview: 'معاينة',
  },
});
