import { readBoolean, readId, readList, readRecord, readText } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3OnboardingStep {
  key: string;
  label: string;
  /** "?" when the service names none. */
  reward: string;
  completed: boolean;
  /** A reward waits for the member's claim. Older answers don't say. */
  claimable?: boolean;
  /** Older answers only mark the claims already made. */
  claimed?: boolean;
  /** Pays again every month. */
  repeatable: boolean;
}

export interface V3Onboarding {
  steps: V3OnboardingStep[];
  totalEarned: string;
}

const isSocialLinkStep = (key: string) => key.startsWith('link_');

function readStep(value: unknown): V3OnboardingStep | undefined {
  const step = readRecord(value);
  const key = readText(step.key);
  if (!key || isSocialLinkStep(key)) return undefined;
  return {
    key,
    label: readText(step.label) ?? key,
    reward: readId(step.reward) ?? '?',
    completed: step.completed === true,
    claimable: readBoolean(step.claimable),
    claimed: step.alreadyClaimed === true || step.claimed === true,
    repeatable: step.repeatable === true,
  };
}

/** The member's task ladder, without the steps that link outside networks. */
export async function getV3Onboarding(): Promise<V3Onboarding> {
  const ladder = readRecord(await v3Request('me/onboarding'));
  return { steps: readList(ladder.steps, readStep), totalEarned: readId(ladder.totalEarned) ?? '0' };
}
