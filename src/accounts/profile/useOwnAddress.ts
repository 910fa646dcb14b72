import { useCurrentUser } from '@/core/store/useCurrentUser';

import { useOwnNews } from './useOwnNews';

/** The member's e-mail address, which another phone may have changed. */
export function useOwnAddress(): string {
  useOwnNews();
  return useCurrentUser()?.email?.trim() ?? '';
}
