import { localDate } from '@/i18n/localDate';
import { isoDay } from '@/lib/isoDay';

/** Members type the date by hand, so what is no whole date, or no real one, is shown as it stands. */
export function sinceText(since: string, locale: string): string {
  const date = localDate(since, locale);
  return isoDay(date.toDate()) === since ? date.format('LL') : since;
}
