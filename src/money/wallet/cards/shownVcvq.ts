import { formatVcvq } from '@/core/format/money/money';
import type { User } from '@/core/user/User';
import type { CvqClaimStatus } from '@/money/keys/voucherApi';
import type { V3VcvqBalance } from '@/rewards/client/getV3Vcvq';

interface Sources {
  user: Partial<User> | null;
  claim?: CvqClaimStatus | null;
  rewards?: V3VcvqBalance;
}

/** The amount on the vCVQ card. Null until the member has claimed something, whatever the rewards service holds. */
export function shownVcvq({ user, claim, rewards }: Sources): string | null {
  const voucher = claim?.qvrToken ?? user?.qvrToken;
  const token = claim?.cvqToken ?? user?.cvqToken;
  const claimedAt = claim?.vcvqClaimedAt ?? user?.vcvqClaimedAt ?? user?.cvqClaimedAt;
  const holdsAny = Number(token) > 0 || Number(voucher) > 0;
  return claimedAt && holdsAny ? formatVcvq(rewards ? rewards.balance : token) : null;
}
