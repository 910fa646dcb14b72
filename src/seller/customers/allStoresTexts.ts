import { definePack } from '@/i18n/definePack';

/** A sample page, the same in every language. */
export const allStoresTexts = definePack(
  {
    en: {
      name: 'Giulia Conti',
      summary: 'Milan 2 orders 315CVQ',
      recentFirst: 'Date added as customer (most recent first)',
      oldestFirst: 'Date added as customer (oldest first)',
      spentMost: 'Amount spent (decreasing)',
      spentLeast: 'Amount spent (increasing)',
      ordersLeast: 'Total orders (Increasing)',
      ordersMost: 'Total orders (decreasing)',
    },
  },
  { limited: true },
);
