import { serverNow } from '@/core/http/serverClock';
import { minuteClock } from '@/lib/minuteClock';
import { useStore } from '@/lib/useStore';
import { toDay } from '@/services/stays/stayDays';

/** The first day on which a guest can arrive, also on a page that stands open over midnight. */
export const useStayToday = () => toDay(serverNow(useStore(minuteClock)));
