import { readList, readNumbers, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

import { readPlatform, SOCIAL_PLATFORMS, type SocialPlatform } from './platforms';

/** One of the member's accounts on another network. */
export interface SocialLink {
  platform: SocialPlatform;
  username: string;
  /** "pending", "verified" or "revoked". */
  status?: string;
  verified: boolean;
  /** What the member publishes there to prove the account. */
  code?: string;
  codeExpiresAt?: string;
}

export interface SocialImportMe {
  enabled: boolean;
  platforms: readonly SocialPlatform[];
  links: SocialLink[];
  /** Any public post may be imported, once the member confirms the right to publish it. */
  rightsRequired: boolean;
  dailyLimit: number;
  usedToday: number;
}

export function readSocialLink(value: unknown): SocialLink | undefined {
  const link = readRecord(value);
  const platform = readPlatform(link.platform);
  if (!platform) return undefined;
  return {
    platform,
    username: readText(link.username) ?? '',
    status: readText(link.status),
    verified: link.verified === true,
    code: readText(link.code),
    codeExpiresAt: readTime(link.codeExpiresAt),
  };
}

export function readSocialImportMe(value: unknown): SocialImportMe {
  const me = readRecord(value);
  const platforms = readList(me.platforms, readPlatform);
  return {
    ...readNumbers(me, ['dailyLimit', 'usedToday']),
    enabled: me.enabled === true,
    platforms: platforms.length > 0 ? platforms : SOCIAL_PLATFORMS,
    links: readList(me.links, readSocialLink),
    rightsRequired: me.rightsRequired === true,
  };
}
