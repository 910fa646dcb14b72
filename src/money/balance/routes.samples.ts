import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvantaPayHome: {},
  MyWallet: {},
  BankingHome: { pages: [['My loans']] },
  WalletStatement: {},
};
