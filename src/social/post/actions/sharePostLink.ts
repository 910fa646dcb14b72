import { generateShortLink, Link } from '@/core/links/shareLinks';
import { createLatest } from '@/lib/createLatest';
import { watchScreen } from '@/navigation/watchScreen';
import { share } from '@/platform/share';
import { getCachedReferralCode } from '@/rewards/referral/getCachedReferralCode';

const latest = createLatest();

/** Hands the post's link, with the member's referral code, to the system share sheet. */
export async function sharePostLink(postId: string): Promise<void> {
  const signal = latest.begin();
  const isStillHere = watchScreen();
  const refCode = await getCachedReferralCode();
  // The code may take a while. Further taps open no further sheet, and none opens over another screen.
  if (signal.aborted || !isStillHere()) return;
  const message = generateShortLink(Link.post, postId, { refCode });
  await share.text({ message }).catch(() => {
    // Closing the share sheet also counts as a failure.
  });
}
