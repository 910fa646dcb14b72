import { serverNow } from '@/core/http/serverClock';
import { minuteClock } from '@/lib/minuteClock';
import { useStore } from '@/lib/useStore';

import { useLocale } from './appLanguage';
import { localDate } from './localDate';

/** "5 minutes ago", which stays true while it shows. */
export function useTimeAgo(time: string | undefined): string | undefined {
  const locale = useLocale();
  const now = useStore(minuteClock, serverNow);
  if (!time) return undefined;
  const date = localDate(time, locale);
  // What came since the clock's last tick is new, not in the future.
  return date.from(Math.max(now, date.valueOf()));
}
