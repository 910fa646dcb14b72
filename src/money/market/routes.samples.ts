/*
 * Gives sample parameters for both routes: none for the assets, a coin with a holding for the
 * market.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  YourAsset: {},
  Market: {
    pages: [['About currency']],
    params: {
      coinInfo: {
        id: 'corvanta-coin',
        name: 'Corvanta',
        symbol: 'qvr',
        amount: 12_400,
        lineColor: '#E8142E',
      },
    },
  },
};
