import { writeDate } from '@/core/format/intl';
import { env } from '@/env';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { accessStrings } from './accessStrings';

/** A screen sends several requests at once, and each gets the same refusal. */
const NOTICE_QUIET_MS = 10_000;
/** The server writes a block without end as a date far ahead. */
const LONGEST_TEMPORARY_BLOCK_MS = 365 * 86_400_000;

function spaced<Args extends unknown[]>(show: (...args: Args) => void) {
  let shownAt = 0;
  return (...args: Args) => {
    if (Date.now() - shownAt <= NOTICE_QUIET_MS) return;
    shownAt = Date.now();
    show(...args);
  };
}

function blockEndTime(expiresAt: unknown): string | undefined {
  if (typeof expiresAt !== 'string' && typeof expiresAt !== 'number') return undefined;
  const end = new Date(expiresAt);
  const isTemporary = end.getTime() - Date.now() <= LONGEST_TEMPORARY_BLOCK_MS;
  return isTemporary ? writeDate(end, undefined, { hour: '2-digit', minute: '2-digit' }) : undefined;
}

export const askToCompleteProfile = spaced(() => {
  toast.show(getPack(accessStrings).profileIncomplete, toast.LONG);
  navigate(screens.editProfile);
});

export const showAccessBlocked = spaced((expiresAt: unknown) => {
  const strings = getPack(accessStrings);
  const email = env.supportEmail;
  const time = blockEndTime(expiresAt);
  toast.show(
    time ? fill(strings.blockedUntil, { time, email }) : fill(strings.blocked, { email }),
    toast.LONG,
  );
});
