import { env } from '@/env';

/** Of a member without a picture, on professional profiles. */
export const DEFAULT_AVATAR_IMAGE = env.defaultAvatarUrl;

export const isImageUrl = (url: unknown): boolean =>
  typeof url === 'string' && /\.(jpe?g|png|gif)$/i.test(url);

/** Some stored addresses carry a storage prefix in front of the real one. */
export function cleanProfileUrl(url?: string | null): string {
  return url ? url.slice(Math.max(0, url.lastIndexOf('https:'))) : '';
}

/** The path of an absolute address, without its leading slash. Throws on any other text. */
export const reduceLink = (url: string): string => new URL(url).pathname.replace(/^\//, '');

export function isTikTokDomain(url: string): boolean {
  try {
    // With the dots, a host that merely ends in the same letters does not pass.
    return `.${new URL(url).hostname}`.endsWith(`.${env.shortVideoDomain}`);
  } catch {
    return false;
  }
}
