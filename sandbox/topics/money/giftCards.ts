import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { RATES } from '../../world/ledger.ts';
import { idOf } from '../../world/members.ts';

const CURRENCY = 'EUR';

const PRODUCTS = [25, 50, 100].map((faceAmount, index) => ({
  id: index + 1,
  currency: CURRENCY,
  faceAmount,
  totalValue: faceAmount + index * 5,
}));

const giftCards = createMemberState((memberId) =>
  memberId === idOf('ava')
    ? [
        {
          id: 1,
          status: 'active',
          currency: CURRENCY,
          balance: 25,
          paidAmount: 25,
          bonusAmount: 0,
          balancePaid: 25,
          balanceBonus: 0,
        },
      ]
    : [],
);

const totalOf = (memberId: number) => giftCards(memberId).reduce((total, { balance }) => total + balance, 0);

api.get('giftcards/catalog', () => ({
  data: { enabled: true, currency: CURRENCY, products: PRODUCTS, kycThreshold: 1000 },
}));

api.get('giftcards/mine', ({ me }) => ({
  data: { balances: { [CURRENCY]: totalOf(me.id) }, cards: giftCards(me.id) },
}));

api.get('giftcards/spendable', ({ me }) => ({
  data: { usd: totalOf(me.id) * RATES.EUR, EUR: totalOf(me.id), USD: 0 },
}));
