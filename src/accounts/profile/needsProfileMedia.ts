import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';
import type { User } from '@/core/user/User';

const DEFAULT_PICTURE = /\/defaults\/(avatar-\d|cover)/;

export function isRealPictureUrl(url: string | undefined): boolean {
  return !!url?.trim() && !DEFAULT_PICTURE.test(url);
}

/** Whether the member would be held until they add a photo and a cover, were those required. */
export function needsProfileMedia(user: User | null): boolean {
  if (!user || user.isAiPersona || isCorvantaAdmin(user)) return false;
  return !isRealPictureUrl(user.avatarUrl) || !isRealPictureUrl(user.photoCoverUrl);
}
