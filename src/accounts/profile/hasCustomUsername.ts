import type { User } from '@/core/user/User';

const MADE_UP_NAMES = [/^fw_/, /^aether-/i, /^user\d{5,9}$/i];

/** Whether the member chose their username, as opposed to the server making one up. */
export function hasCustomUsername(user: Pick<User, 'id' | 'username'> | null | undefined): boolean {
  const username = user?.username?.trim();
  return !!username && username !== user?.id && !MADE_UP_NAMES.some((pattern) => pattern.test(username));
}
