import type { Features } from '@/config/features';

import { api, control } from '../../kit/routes.ts';
import { settings } from '../../kit/settings.ts';
import { createState } from '../../kit/state.ts';

/** On top of the app's own defaults. Neither seasonal skin is on. */
const ORDINARY_FEATURES: Partial<Features> = {
  aiVideo: true,
  bank: true,
  bitcoin: true,
  corvAI: true,
  corvEat: true,
  corvX: true,
  cvrqSharesCard: true,
  fairlaunchScreen: true,
  fans: true,
  fundJoin: true,
  giftCards: true,
  bankCardLive: true,
  movaro: true,
  seasonGame: true,
  socialImport: true,
  stays: true,
  vtokenSwap: true,
  vtokenWithdraw: true,
  zibboAuctionsEnabled: true,
  zibboDrive: true,
  zibboPush: true,
  zibboTab: true,
};

const record = createState((): Record<string, unknown> => ({ configVersion: 1, texts: {} }));

api.open.get('app-config', () => ({
  data: { features: { ...ORDINARY_FEATURES, ...settings().flags }, ...record() },
}));

// Replaces members of the record, such as `texts` or `habillage`. Single features are set as flags.
control.post('app-config', ({ body }) => Object.assign(record(), body.raw));
