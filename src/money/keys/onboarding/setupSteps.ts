import type { ResumeFrom } from './findSetupEntry';

export type StepLetter = 'A' | 'B' | 'C' | 'D';
export type StepState = 'pending' | 'running' | 'done' | 'error' | 'skipped';

export const STEP_LABELS: Record<StepLetter, string> = {
  A: 'Creating your wallet…',
  B: 'Securing it on this device…',
  C: 'Connecting it to Corvanta…',
  D: 'Claiming your welcome vCVQ…',
};

/** As named in a time-out. B has no work of its own: A has already stored the secrets. */
export const STEP_OPERATIONS = {
  A: 'createLocalWallet',
  C: 'syncSmartAccountAddress',
  D: 'claimOnboardingAirdrop',
};

export function initialSteps(resumeFrom: ResumeFrom): Record<StepLetter, StepState> {
  const creating = resumeFrom === 'C' || resumeFrom === 'D' ? 'skipped' : 'pending';
  return { A: creating, B: creating, C: resumeFrom === 'D' ? 'skipped' : 'pending', D: 'pending' };
}
