import branch from 'react-native-branch';

import type { Attribution } from '@/platform/attribution';

export const branchAttribution: Attribution = {
  isAvailable: true,
  subscribe: (listener) =>
    branch.subscribe(({ error, params }) => {
      if (!error) listener(params ?? {});
    }),
};
