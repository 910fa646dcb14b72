/*
 * Answers the sale and migration pages with fixed figures; only the opening time is state. It
 * starts 75 hours after the state is created, and a control can move it.
 */
import { control, ext } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';

const web = ext('web');

const HOUR_MS = 3_600_000;

/** When the sale opens. */
const sale = createState(() => ({ opensAt: Date.now() + 75 * HOUR_MS }));

web.get('fairlaunch/info', () => ({
  phase: 'presale',
  open_at: sale().opensAt,
  sale_active: sale().opensAt <= Date.now(),
  total_raised_usd: 1_234_567.6,
  hard_cap_usd: 5_000_000,
  soft_cap_usd: 1_000_000,
  num_contributors: 2500,
  min_contribution_usd: 50,
}));

web.get('sale/info', () => ({ token_price_usd: 0.012 }));

web.get('migration/qvr/stats', () => ({
  snapshot_wallets: 4210,
  snapshot_total_qvr: 88_400_000,
  deposited_wallets: 1312,
}));

web.get('migration/hbqt/stats', () => ({
  total_wallets: 930,
  wallets_with_usdt: 412,
  total_usdt_paid: 61_800,
}));

/** Moves the opening of the sale. */
control.post('fair-launch/opening', ({ body }) => {
  // Counts from now: 0 opens the sale at once, and a negative number puts the opening in the past.
  sale().opensAt = Date.now() + body.number('inSeconds') * 1000;
  return sale();
});
