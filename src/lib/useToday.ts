import { minuteClock } from './minuteClock';
import { useStore } from './useStore';

/** When the phone's day began, in milliseconds. At midnight, whatever was drawn as "today" is drawn again. */
export const useToday = () => useStore(minuteClock, (now) => new Date(now).setHours(0, 0, 0, 0));
