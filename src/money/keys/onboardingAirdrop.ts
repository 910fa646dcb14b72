import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { requireRecord } from '@/core/http/requireRecord';
import { quietStorage } from '@/core/storage/quietStorage';
import { readId, readRecord, unwrapData } from '@/lib/read';

const CLAIMED_KEY = 'corvanta.airdrop.claimed.v1';

/** The first rule that matches by status or by code wins. Anything else is a failed dispense. */
const REFUSALS = [
  { http: 409, code: 'ALREADY_CLAIMED', status: 'already_claimed' },
  { http: 403, code: 'EMAIL_NOT_VERIFIED', status: 'email_not_verified' },
  { http: 400, code: 'INVALID_RECIPIENT', status: 'invalid_recipient' },
  { http: 503, code: 'DISPENSE_FAILED', status: 'dispense_failed' },
] as const;

export type AirdropClaimResult =
  | { status: 'dispensed'; data: { cvqToken?: string } }
  | { status: 'skipped'; reason: string }
  | { status: (typeof REFUSALS)[number]['status'] };

export const isAirdropClaimed = async () => (await quietStorage.getText(CLAIMED_KEY)) === '1';

/** For a change of account: the flag names none, and would keep the next member from their own tokens. */
export const forgetAirdropClaim = () => void quietStorage.remove(CLAIMED_KEY);

/** Never rejects. */
export async function claimOnboardingAirdrop(smartAccountAddress: string): Promise<AirdropClaimResult> {
  try {
    const answer = await mainApi.post('wallet/claim-onboarding-airdrop', { smartAccountAddress });
    const { cvqToken } = readRecord(unwrapData(requireRecord(answer)));
    return { status: 'dispensed', data: { cvqToken: readId(cvqToken) } };
  } catch (error) {
    const { status, serverMessage } = readFailure(error);
    const refusal = REFUSALS.find(({ http, code }) => http === status || code === serverMessage);
    return { status: refusal?.status ?? 'dispense_failed' };
  }
}

/** Claims the welcome tokens when the member can and this phone has not. Never rejects. */
export async function tryClaimOnboardingAirdrop(
  address: string | null | undefined,
  emailVerifiedAt: string | null | undefined,
): Promise<AirdropClaimResult> {
  if (!address) return { status: 'skipped', reason: 'no smartAccountAddress' };
  if (!emailVerifiedAt) return { status: 'skipped', reason: 'email not verified' };
  if (await isAirdropClaimed()) return { status: 'skipped', reason: 'already claimed (local flag)' };

  const result = await claimOnboardingAirdrop(address);
  if (result.status === 'dispensed' || result.status === 'already_claimed')
    await quietStorage.setText(CLAIMED_KEY, '1');
  return result;
}
