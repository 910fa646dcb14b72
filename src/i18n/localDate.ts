import dayjs from 'dayjs';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/hi';
import 'dayjs/locale/it';
import 'dayjs/locale/ru';
import 'dayjs/locale/zh';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

import { getLocale } from './appLanguage';
import { countInArabic } from './arabicCounts';

dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
countInArabic();

/** A date in figures alone, which English would write the American way on every phone. `phoneDate` knows the phone's. */
type InFigures = 'L' | 'l' | `${'L' | 'l'} ${string}`;

interface LocalDate extends dayjs.Dayjs {
  format: <Form extends string>(form: Form extends InFigures ? never : Form) => string;
}

/**
 * A date that formats itself in the app language. Plain `dayjs` stays English, for the fixed
 * forms. A component passes `useLocale()`, so that it follows a change of language.
 */
export function localDate(date: dayjs.ConfigType, locale = getLocale()): LocalDate {
  return dayjs(date).locale(locale);
}
