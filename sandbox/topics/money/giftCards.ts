import { api } from '../../kit/routes.ts';
import { CURRENCY, giftCards, totalOf } from '../../world/giftCards.ts';
import { RATES } from '../../world/ledger.ts';

const PRODUCTS = [25, 50, 100].map((faceAmount, index) => ({
  id: index + 1,
  currency: CURRENCY,
  faceAmount,
  totalValue: faceAmount + index * 5,
}));

api.get('giftcards/catalog', () => ({
  data: { enabled: true, currency: CURRENCY, products: PRODUCTS, kycThreshold: 1000 },
}));

api.get('giftcards/mine', ({ me }) => ({
  data: { balances: { [CURRENCY]: totalOf(me.id) }, cards: giftCards(me.id) },
}));

api.get('giftcards/spendable', ({ me }) => ({
  data: { usd: totalOf(me.id) * RATES.EUR, EUR: totalOf(me.id), USD: 0 },
}));
