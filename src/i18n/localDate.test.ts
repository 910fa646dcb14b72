/*
 * Checks the relative times that `localDate` writes in Arabic and Russian, where the noun changes
 * with the number.
 */
import { localDate } from './localDate';

/**
 * Both ends of each span come from this instant, so the results don't depend on the clock.
 */
const now = '2025-03-01T12:00:00Z';

// Arabic has forms for one, two, 3 to 10 and 11 to 99, and starts over after a hundred: 103 takes
// the plural of 3. In Russian 21 goes like 1 and 22 like 2, but 11 does not. A negative count lies
// in the future.
test.each([
  ['ar', 1, 'minute', 'منذ دقيقة واحدة'],
  ['ar', 2, 'minute', 'منذ دقيقتين'],
  ['ar', 10, 'minute', 'منذ 10 دقائق'],
  ['ar', 13, 'minute', 'منذ 13 دقيقة'],
  ['ar', -13, 'hour', 'بعد 13 ساعة'],
  ['ar', -2, 'hour', 'بعد ساعتين'],
  ['ar', 3, 'day', 'منذ 3 أيام'],
  ['ar', 25, 'day', 'منذ 25 يومًا'],
  ['ar', 10, 'month', 'منذ 10 أشهر'],
  ['ar', 11, 'year', 'منذ 11 عامًا'],
  ['ar', 100, 'year', 'منذ 100 عام'],
  ['ar', 103, 'year', 'منذ 103 أعوام'],
  ['ru', 21, 'minute', '21 минуту назад'],
  ['ru', 22, 'minute', '22 минуты назад'],
  ['ru', 11, 'minute', '11 минут назад'],
] as const)('in %s, %i %s ago reads "%s"', (language, count, unit, text) => {
  expect(localDate(now, language).subtract(count, unit).from(now)).toBe(text);
});

// The `true` drops the "ago" word. After it two days read "يومين", alone they read "يومان".
test('two Arabic days that stand alone have a form of their own', () => {
  expect(localDate(now, 'ar').subtract(2, 'day').from(now, true)).toBe('يومان');
});
