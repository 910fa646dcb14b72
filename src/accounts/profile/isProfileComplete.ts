import { joinNames } from '@/core/format/names';
import type { User } from '@/core/user/User';

const MIN_NAME_LENGTH = 2;

type MaybeUser = User | null | undefined;

export function getEffectiveFullName(user: MaybeUser): string {
  return user?.fullName?.trim() || joinNames(user);
}

export const isFullName = (name: string) => name.trim().length >= MIN_NAME_LENGTH;

/** "fw_*" is the placeholder that the server gives a new member. */
export function usernameKind(user: MaybeUser): 'fw_*' | 'real' | 'null' {
  const username = user?.username?.trim();
  if (!username) return 'null';
  return username.startsWith('fw_') ? 'fw_*' : 'real';
}

/** Other made-up usernames count as complete; `MandatoryUsernameGate` deals with them. */
export function isProfileComplete(user: MaybeUser): boolean {
  return (
    isFullName(getEffectiveFullName(user)) &&
    Boolean(user?.avatarFileKey?.trim()) &&
    usernameKind(user) === 'real'
  );
}
