import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

import { getFeature, onAppConfigChange, useFeature } from './appConfigStore';
import type { FeatureKey } from './features';

/**
 * Whether a service is on: its feature is, and the server has not ended it for this member. The next
 * configuration gives it another chance.
 */
export function createServiceSwitch(feature: FeatureKey) {
  const isSwitchedOff = createAccountStore(() => false);
  onAppConfigChange(() => isSwitchedOff.set(false));

  return {
    isEnabled: () => getFeature(feature) && !isSwitchedOff.get(),
    useEnabled(): boolean {
      const isOff = useStore(isSwitchedOff);
      return useFeature(feature) && !isOff;
    },
    switchOff: () => isSwitchedOff.set(true),
  };
}
