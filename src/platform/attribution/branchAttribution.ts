import branch from 'react-native-branch';

import type { Attribution } from '@/platform/attribution';
import { takeReloadMark } from '@/platform/reloadMark';

export const branchAttribution: Attribution = {
  isAvailable: true,
  subscribe(listener) {
    // Taken at once: the service may have no answer yet, and the mark would then hide the link of the next start.
    const isReloaded = takeReloadMark('attribution');
    return branch.subscribe(async ({ error, params }) => {
      // The service hands its last answer to every new run of the script, also after a reload.
      const isOld = params?.['+rn_cached_initial_event'] && (await isReloaded);
      if (!error && !isOld) listener(params ?? {});
    });
  },
};
