/*
 * Gives sample pages for the bank's route, each as a path from section to page.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvantaBank: {
    pages: [
      ['Operations', 'Transfer'],
      ['Operations', 'Activity'],
      ['Operations', 'Statements'],
      ['More', 'Payees'],
      ['Cards'],
      ['Investments'],
    ],
  },
};
