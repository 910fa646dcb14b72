/*
 * Claims the reward of one onboarding step and returns the credited amount as text, or "0" when
 * the answer gives none.
 */
import { readId, readRecord } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3ClaimResult {
  /** How much was credited. */
  awarded: string;
}

export async function claimV3OnboardingStep(key: string): Promise<V3ClaimResult> {
  const path = `me/onboarding/${encodeURIComponent(key)}/claim`;
  const { awarded } = readRecord(await v3Request(path, { method: 'POST', body: {} }));
  return { awarded: readId(awarded) ?? '0' };
}
