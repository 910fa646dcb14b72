import { splitUrl } from '@/lib/splitUrl';

export interface SocialCallback {
  platform: string;
  status: string;
}

/** The link by which a social network hands the member back after connecting an account. */
export function parseSocialCallbackUrl(url: string | null | undefined): SocialCallback | null {
  const link = splitUrl(url);
  if (link?.host !== 'social-callback' && link?.path.split('/')[1] !== 'social-callback') return null;

  const platform = link.query('platform');
  return platform ? { platform, status: link.query('status') ?? '' } : null;
}
