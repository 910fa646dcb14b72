import { track } from '@/config/analytics/track';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { isAuthFailure } from '@/core/session/AuthFailureError';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { createEmitter } from '@/lib/createEmitter';
import { getV3Onboarding, type V3OnboardingStep } from '@/rewards/client/getV3Onboarding';
import { rewardStrings } from '@/rewards/rewardStrings';
import { toast } from '@/ui/toast';

/** Steps have turned claimable. An open ladder must not call them pending. */
export const newClaims = createEmitter();

function announce({ key, reward, label }: V3OnboardingStep) {
  track('ONBOARDING_POLLER_NEW_CLAIMABLE', { step_key: key, reward });
  if (isCryptoRewardsEnabled())
    toast.show(fill(getPack(rewardStrings).stepReady, { reward, step: label }), toast.LONG);
}

const waitsForClaim = ({ claimable, completed, claimed }: V3OnboardingStep) =>
  claimable ?? (completed && !claimed);

/** Each `check` announces the steps that turned claimable since the last one. The first only remembers. */
export function createClaimWatcher(isDisabled: (key: string) => boolean) {
  let known: Set<string> | undefined;
  let isStopped = false;

  async function check() {
    if (isStopped) return;
    try {
      const { steps } = await getV3Onboarding();
      if (isStopped) return;
      const claimable = steps.filter((step) => waitsForClaim(step) && !isDisabled(step.key));
      const fresh = known ? claimable.filter(({ key }) => !known?.has(key)) : [];
      known = new Set(claimable.map(({ key }) => key));
      fresh.forEach(announce);
      if (fresh.length > 0) newClaims.emit();
    } catch (error) {
      // Any other failure only skips this check.
      if (isAuthFailure(error)) isStopped = true;
    }
  }

  return { check, stop: () => void (isStopped = true) };
}
