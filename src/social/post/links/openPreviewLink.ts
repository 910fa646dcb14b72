/*
 * Decides where a link goes. A preview of one of our own kinds that has an id is handed on by that
 * id, any other address is tried as one of ours, and what remains goes to the web.
 */
import {
  isOnHost,
  parseInviteFromUrl,
  parseMemberFromUrl,
  parseMeetCodeFromUrl,
  parseStoryFromUrl,
} from '@/core/links/parseLinks';
import { openShopLink } from '@/core/links/shopLinks';
import { openWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';
import { percentDecode, splitUrl } from '@/lib/splitUrl';
import { screenLink, setPendingLink, setPendingSharedPost } from '@/navigation/pendingLinks';
import { resetFennik } from '@/navigation/resets';
import { screens } from '@/navigation/screens';
import type { LinkPreview } from '@/social/post/LinkPreview';

import { OWN_KINDS } from './previewRules';

/**
 * Expects a decoded path. The address is rebuilt from the host and that path, so the parsers do
 * not see the query. False means that nothing was opened, and the caller may go on to the web.
 */
function openSharedPath(path: string): boolean {
  const postId = /^\/getPost=(\d+)/.exec(path)?.[1];
  const url = `https://${env.shareHost}${path}`;
  const story = parseStoryFromUrl(url);
  const named = parseInviteFromUrl(url) ?? parseMemberFromUrl(url);

  if (postId) setPendingSharedPost(postId);
  else if (story) resetFennik(story.userId, story.storyId);
  else if (named) setPendingLink(named);
  else return false;
  return true;
}

/** Opens one of our own addresses inside the app. False for any other. */
export function openCorvantaUrl(url: string): boolean {
  const link = splitUrl(url);
  if (!link) return false;
  // This call acts as well as answers, so true means that the link has been dealt with.
  if (openShopLink(url)) return true;
  // A path that cannot be decoded is used as it stands. Because of the return, an address on the
  // share host is not tried as a meeting code.
  if (isOnHost(link, env.shareHost)) return openSharedPath(percentDecode(link.path) ?? link.path);

  const code = parseMeetCodeFromUrl(url);
  if (code) setPendingLink(screenLink(screens.meeting, { code }));
  return code !== null;
}

export function openPreviewLink({ url, kind, internalId }: Pick<LinkPreview, 'url' | 'kind' | 'internalId'>) {
  // Without an id, even one of our own kinds falls through to its address.
  if (internalId && kind === OWN_KINDS.post) setPendingSharedPost(internalId);
  else if (internalId && kind === OWN_KINDS.chat) setPendingLink({ type: 'chat', userId: internalId });
  else if (internalId && kind === OWN_KINDS.group) setPendingLink({ type: 'join', code: internalId });
  else if (!openCorvantaUrl(url)) void openWebUrl(url);
}
