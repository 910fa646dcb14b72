import ar from 'dayjs/locale/ar';
import { mapValues } from 'es-toolkit';

/** Two alone, two after a preposition, three to ten, eleven to ninety-nine, and what follows a full hundred. */
const UNITS = {
  mm: ['دقيقتان', 'دقيقتين', 'دقائق', 'دقيقة', 'دقيقة'],
  hh: ['ساعتان', 'ساعتين', 'ساعات', 'ساعة', 'ساعة'],
  dd: ['يومان', 'يومين', 'أيام', 'يومًا', 'يوم'],
  MM: ['شهران', 'شهرين', 'أشهر', 'شهرًا', 'شهر'],
  yy: ['عامان', 'عامين', 'أعوام', 'عامًا', 'عام'],
} as const;

/** The library's own Arabic has one plural for all counts. */
export function countInArabic(): void {
  Object.assign(
    ar.relativeTime,
    { s: 'ثوانٍ' },
    mapValues(UNITS, ([two, ofTwo, few, many, other]) => (count: number, isAlone: boolean) => {
      if (count === 2) return isAlone ? two : ofTwo;
      const rest = count % 100;
      if (rest < 3) return `${count} ${other}`;
      return `${count} ${rest > 10 ? many : few}`;
    }),
  );
}
