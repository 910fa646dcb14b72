/*
 * Stands in for a price service with current prices, market changes, logos and daily charts.
 * Everything about a coin is derived from its id, through the fixed table or `hashOf`, so no state
 * is kept and the same coin looks the same in each answer. Only the chart's timestamps follow the
 * clock.
 */
import { api, ext } from '../../kit/routes.ts';
import { RATES } from '../../world/ledger.ts';

const DOLLAR_PRICES: Record<string, number> = {
  'corvanta-coin': RATES.VCVQ,
  'polygon-ecosystem-token': 0.42,
  'usd-coin': 1,
  tether: 1,
  dai: 1,
  'binance-usd': 1,
  bitcoin: 64_250,
  'wrapped-bitcoin': 64_190,
  ethereum: 3120,
  'staked-ether': 3115,
};

/**
 * Gives 0 to 9972. For 'a', byte 97, it is 7 * 31 + 97 = 314, which makes a price of 3.15 for a
 * coin that is not in the table.
 */
const hashOf = (id: string) => Buffer.from(id).reduce((hash, byte) => (hash * 31 + byte) % 9973, 7);

/** A coin without a price of its own gets one that stays the same from run to run. */
export const dollarPriceOf = (id: string) => DOLLAR_PRICES[id] ?? (hashOf(id) + 1) / 100;

const prices = ext('prices');

prices.get('api/v3/simple/price', ({ query }) =>
  Object.fromEntries(query.texts('ids').map((id) => [id, { usd: dollarPriceOf(id) }])),
);

prices.get('coins/images/:id/large.png', ({ params: { id } }) => {
  // The first Latin letter in the id, skipping digits and signs; an id without one gets a blank
  // circle.
  const initial = /[a-z]/i.exec(id)?.[0].toUpperCase() ?? '';
  const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="32" fill="hsl(${hashOf(id) % 360},55%,42%)"/><text x="32" y="43" text-anchor="middle" font-family="sans-serif" font-size="32" font-weight="700" fill="#fff">${initial}</text></svg>`;
  return new Response(logo, { headers: { 'Content-Type': 'image/svg+xml' } });
});

prices.get('api/v3/coins/markets', ({ query }) =>
  query.texts('ids').map((id) => {
    // Lies between -1.5 and 2.49 percent; a hash of 314 gives 1.64.
    const change = ((hashOf(id) % 400) - 150) / 100;
    return {
      id,
      current_price: dollarPriceOf(id),
      price_change_percentage_1h: change,
      price_change_percentage_1h_in_currency: change,
    };
  }),
);

api.get('blockchain-price/token-list', () => ({
  data: ['QVR', 'USDC', 'USDT', 'ETH', 'BTC'].map((token) => ({ token })),
}));

const DAY_MS = 86_400_000;

// One point for each day, swinging around today's price and ending on it.
prices.get('api/v3/coins/:id/market_chart', ({ params: { id }, query }) => {
  const days = query.number('days');
  const points = Array.from({ length: days + 1 }, (_, index) => {
    const age = days - index;
    // Between -0.02 and 0.0196 for past days. At age 0 it is 0, as are the other terms of the
    // swing, so the last point is exactly today's price.
    const jitter = age && (hashOf(`${age * age * 7919}${id}`) % 100) / 2500 - 0.02;
    const swing = 0.16 * Math.sin(age / 23) + 0.04 * Math.sin(age / 3.7) + jitter - age / 1500;
    return [Date.now() - age * DAY_MS, Number((dollarPriceOf(id) * (1 + swing)).toFixed(6))];
  });
  return { prices: points };
});
