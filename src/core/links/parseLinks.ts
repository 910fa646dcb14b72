import { env } from '@/env';
import { percentDecode, splitUrl, type UrlParts } from '@/lib/splitUrl';
import type { PendingLink } from '@/navigation/pendingLinks';

export const APP_SCHEME = 'corvanta';

export function isOnHost({ scheme, host }: UrlParts, expected: string): boolean {
  return (scheme === 'http' || scheme === 'https') && host === expected.toLowerCase();
}

/** Ids from links end up in the paths of requests, so only plain ones pass. */
export function readLinkId(text: string | undefined): string | null {
  return text && /^[\w-]+$/.test(text) ? text : null;
}

export function parseMeetCodeFromUrl(url: string | null | undefined): string | null {
  const link = splitUrl(url);
  if (!link) return null;

  const isWeb = isOnHost(link, env.webHost) || isOnHost(link, `www.${env.webHost}`);
  const route = isWeb ? link.path : link.scheme === APP_SCHEME ? `/${link.host}${link.path}` : '';
  return /^\/meet\/([a-z\d]{6,16})/i.exec(route)?.[1]?.toUpperCase() ?? null;
}

export function parseCorvNewsInviteFromUrl(url: string): string | null {
  return /corvnews\/join/i.test(url) ? (/CVRQ1\.[\w-]+/.exec(url)?.[0] ?? null) : null;
}

/** An invitation to a direct chat or to a group. */
export function parseInviteFromUrl(url: string | null | undefined): PendingLink | null {
  const link = splitUrl(url);
  if (!link) return null;

  const isShared = isOnHost(link, env.shareHost);
  const userId = isShared
    ? /^\/chat\/(\d+)$/.exec(link.path)?.[1]
    : link.host === 'chat' && readLinkId(link.query('u'));
  if (userId) return { type: 'chat', userId };

  const code = isShared
    ? /^\/join\/([\w-]{6,24})$/.exec(link.path)?.[1]
    : link.host === 'join' && readLinkId(link.query('c'));
  return code ? { type: 'join', code } : null;
}

/** A member's page, by the username that its copied link holds. */
export function parseMemberFromUrl(url: string | null | undefined): PendingLink | null {
  const link = splitUrl(url);
  if (!link || !isOnHost(link, env.shareHost)) return null;

  const username = /^\/u\/(\w+(?:[.@]\w+)*)\/?$/.exec(percentDecode(link.path) ?? link.path)?.[1];
  return username ? { type: 'member', username } : null;
}

/** Whose stories a link opens, and at which one. Stories are shared by the first pair of names. */
export function parseStoryFromUrl(url: string | null | undefined) {
  const link = splitUrl(url);
  if (!link || !isOnHost(link, env.shareHost)) return null;

  const path = percentDecode(link.path) ?? link.path;
  const [, userId, storyId = ''] = /^\/(?:userId|story)=(\d+)(?:&story(?:Id)?=(\d+))?/.exec(path) ?? [];
  return userId ? { userId, storyId } : null;
}

export function parseSharedPostIdFromUrl(url: string | null | undefined): string | null {
  const link = splitUrl(url);
  if (!link) return null;

  const inPath = isOnHost(link, env.shareHost) ? /^\/getPost=(.+)$/.exec(link.path)?.[1] : undefined;
  return readLinkId(percentDecode(inPath ?? link.query('p') ?? ''));
}
