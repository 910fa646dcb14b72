/*
 * Tells an administrator by the numeric role alone; no user means false.
 */
import type { User } from './User';

const ADMINISTRATOR_ROLE = 1;

export function isCorvantaAdmin(user: User | null | undefined): boolean {
  return user?.role === ADMINISTRATOR_ROLE;
}
