import type { User } from '@/core/user/User';

/** @provisional The name is not checked yet. */
export function isProfileComplete(user: User | null): boolean {
  return Boolean(user?.avatarFileKey && user.username && !user.username.startsWith('fw_'));
}
