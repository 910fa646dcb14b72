import {
  parseCorvNewsInviteFromUrl,
  parseInviteFromUrl,
  parseMemberFromUrl,
  parseMeetCodeFromUrl,
  parseSharedPostIdFromUrl,
  parseStoryFromUrl,
} from '@/core/links/parseLinks';
import { openShopLink } from '@/core/links/shopLinks';
import { captureRefCodeFromUrl } from '@/core/referral/pendingRefCode';
import {
  type PendingLink,
  screenLink,
  setPendingLink,
  setPendingSharedPost,
  storyLink,
} from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import { parseSocialCallbackUrl } from '@/rewards/socials/parseSocialCallbackUrl';
import { socialCallback } from '@/rewards/socials/socialCallback';

import { completeSignIn, signInOfUrl } from './signInLinks';

function screenOfUrl(url: string): PendingLink | null {
  const callback = parseSocialCallbackUrl(url);
  if (callback) {
    socialCallback.set(callback);
    return screenLink(screens.connectSocials);
  }

  const code = parseMeetCodeFromUrl(url);
  if (code) return screenLink(screens.meeting, { code });

  const inviteCode = parseCorvNewsInviteFromUrl(url);
  return inviteCode ? screenLink(screens.corvNewsGroups, { inviteCode }) : null;
}

const signingIn = new Set<string>();

/** Acts on a link that opened the app. The first kind that matches decides. */
export async function handleUrl(url: string) {
  const signIn = signInOfUrl(url);
  if (signIn) {
    // On a slow line members tap their link again. Sent twice, it would be called expired while it signs them in.
    if (signingIn.has(url)) return undefined;
    signingIn.add(url);
    return completeSignIn(signIn).finally(() => signingIn.delete(url));
  }

  const screen = screenOfUrl(url);
  if (screen) return setPendingLink(screen);

  if (!openShopLink(url)) {
    // The code of a group invite looks like a referral code, and is not one.
    const named = parseInviteFromUrl(url) ?? parseMemberFromUrl(url);
    if (named) return setPendingLink(named);
    const story = parseStoryFromUrl(url);
    if (story) setPendingLink(storyLink(story.userId, story.storyId));
    setPendingSharedPost(parseSharedPostIdFromUrl(url));
  }
  await captureRefCodeFromUrl(url);
}
