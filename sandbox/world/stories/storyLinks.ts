/*
 * Turns a typed address into the link that a story sticker keeps, or refuses it with a code,
 * checking the switch and the member before the address.
 */
import { refuse } from '../../kit/refuse.ts';
import { createState } from '../../kit/state.ts';
import type { Member } from '../members.ts';

const BLOCKED_HOSTS = new Set(['blocked.example', 'scam.example']);

export const storyLinks = createState(() => ({ enabled: true }));

/** The link as a sticker stores it, or the reason why this member cannot post it. */
export function checkStoryLink(member: Member, address: string) {
  if (!storyLinks().enabled) refuse(503, 'STORY_LINK_UNAVAILABLE');
  if (!member.verified) refuse(403, 'STORY_LINK_VERIFIED_ONLY');
  const url = URL.parse(address.includes(':') ? address : `https://${address}`);
  if (url && url.protocol !== 'https:') refuse(422, 'STORY_LINK_HTTPS_ONLY');
  // An address that cannot be parsed is null here and ends with this refusal, as does a host
  // without a dot, such as `localhost`.
  if (!url?.hostname.includes('.')) refuse(422, 'STORY_LINK_INVALID');
  const domain = url.hostname.replace(/^www\./, '');
  if (BLOCKED_HOSTS.has(domain)) refuse(422, 'STORY_LINK_BLOCKED');
  return { url: url.href, domain };
}
