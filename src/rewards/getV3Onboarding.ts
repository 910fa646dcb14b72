import { createApiClient } from '@/core/http/apiClient';
import { env } from '@/env';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

export interface V3OnboardingStep {
  key: string;
  label: string;
  reward: string;
  completed: boolean;
}

export interface V3Onboarding {
  steps: V3OnboardingStep[];
  totalEarned: string;
}

function readStep(value: unknown): V3OnboardingStep | undefined {
  const step = readRecord(value);
  const key = readText(step.key);
  if (!key || key.startsWith('link_')) return undefined;
  return {
    key,
    label: readText(step.label) ?? key,
    reward: readId(step.reward) ?? '0',
    completed: step.completed === true,
  };
}

/**
 * The member's task ladder.
 * @provisional Only what the wallet set-up shows, without the rewards client's wait for a token and its retry.
 */
export async function getV3Onboarding(): Promise<V3Onboarding> {
  const ladder = readRecord(unwrapData(await createApiClient(env.rewardsBaseUrl).get('me/onboarding')));
  return { steps: readList(ladder.steps, readStep), totalEarned: readId(ladder.totalEarned) ?? '0' };
}
