import branch from 'react-native-branch';

import type { Attribution } from '@/platform/attribution';
import { takeReloadMark } from '@/platform/reloadMark';

export const branchAttribution: Attribution = {
  isAvailable: true,
  subscribe: (listener) =>
    branch.subscribe(async ({ error, params }) => {
      // The service hands its last answer to every new run of the script, also after a reload.
      const isOld = params?.['+rn_cached_initial_event'] && (await takeReloadMark('attribution'));
      if (!error && !isOld) listener(params ?? {});
    }),
};
