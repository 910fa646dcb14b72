import { localDate } from '@/i18n/localDate';

const ISO_DAY = /^\d{4}-\d\d-\d\d$/;

/** Members type the date by hand, so what is no whole date is shown as it stands. */
export const sinceText = (since: string, locale: string) =>
  ISO_DAY.test(since) ? localDate(since, locale).format('LL') : since;
