import { generateShortLink, Link } from '@/core/links/shareLinks';
import { share } from '@/platform/share';
import { getCachedReferralCode } from '@/rewards/referral/getCachedReferralCode';

/** Hands the post's link, with the member's referral code, to the system share sheet. */
export async function sharePostLink(postId: string): Promise<void> {
  const message = generateShortLink(Link.post, postId, { refCode: await getCachedReferralCode() });
  await share.text({ message }).catch(() => {
    // Closing the share sheet also counts as a failure.
  });
}
