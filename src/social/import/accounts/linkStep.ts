import type { SocialLink } from '@/social/import/SocialImportMe';

/** What a platform's card asks of the member next. */
export function linkStep(link: SocialLink | undefined, now: number): 'username' | 'code' | 'none' {
  if (!link || link.status === 'revoked') return 'username';
  if (link.status !== 'pending') return 'none';
  return link.code && Date.parse(link.codeExpiresAt ?? '') > now ? 'code' : 'username';
}
