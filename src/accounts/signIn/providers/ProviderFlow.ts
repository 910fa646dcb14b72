import type { ProviderSteps } from '@/accounts/session/providerLoginActions';
import type { AppThunk } from '@/core/store/AppThunk';

export type Provider = 'apple' | 'google';

type Step = 'pressed' | 'failed' | 'deactivated' | 'reactivated';

/** How signing in and signing up with Apple or Google differ. */
export interface ProviderFlow {
  /** The route whose loader covers the work. */
  screen: string;
  events: {
    apple: Record<Step | 'canceled', string>;
    google: Record<Step, string>;
    reactivate: string;
  };
  readRefCode: () => Promise<string | null>;
  onSignedIn: (provider: Provider) => unknown;
}

/** What a provider vouched for, ready to send. */
export interface ProviderProof {
  signIn: (steps: ProviderSteps) => AppThunk;
}
