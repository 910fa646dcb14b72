import { env } from '@/env';
import type { V3Referrals } from '@/rewards/client/getV3Referrals';
import { type ReferralLink, withoutScheme } from '@/rewards/referral/getReferralLink';

export interface InviteLink extends Pick<ReferralLink, 'fullUrl' | 'shortUrl'> {
  /** Unset while nobody has told them. */
  clicks?: number;
  signups?: number;
}

/** The rewards API's code first, then its address, then the older link. The counts are always the older link's. */
export function buildInviteLink(
  referrals: V3Referrals | undefined,
  older: ReferralLink | null,
): InviteLink | null {
  const code = referrals?.referCode ?? referrals?.referralCode;
  const fullUrl = code
    ? `https://${env.webHost}/join?ref=${encodeURIComponent(code)}`
    : referrals?.referralUrl;
  if (!fullUrl) return older;
  return {
    fullUrl,
    shortUrl: withoutScheme(fullUrl),
    clicks: older?.clicks,
    signups: older?.signups,
  };
}
