import { formatEur, round2 } from './money/euros';
import { etaClock, formatDistance, formatEta, formatEtaRange } from './travel';

test('euros are rounded to cents and written in the way of the language', () => {
  expect([1.005, 2.675, 2.005, -0.125].map(round2)).toEqual([1, 2.68, 2.01, -0.12]);
  expect([formatEur(12.5, 'it'), formatEur(2.675, 'en'), formatEur(5, 'ar'), formatEur(-3, 'en')]).toEqual([
    '12,50 €',
    '€2.68',
    '€5.00',
    '€-3.00',
  ]);
});

test.each([
  [0, 'en', '50 m'],
  [0.99, 'en', '1000 m'],
  [2.45, 'it', '2,5 km'],
  [9.96, 'en', '10.0 km'],
  [12.5, 'fr', '13 km'],
] as const)('%d km in "%s" is "%s"', (km, language, text) => {
  expect(formatDistance(km, language)).toBe(text);
});

test('waiting times', () => {
  expect([0, 25, 75, 120].map(formatEta)).toEqual(['1 min', '25 min', '1 h 15', '2 h 00']);
  expect([25, 45, 50, 55].map(formatEtaRange)).toEqual([
    '25–35 min',
    '45–55 min',
    '50 min–1 h 00',
    '55 min–1 h 05',
  ]);
  const noon = new Date(2026, 0, 5, 23, 50).getTime();
  expect([etaClock(-5, noon), etaClock(15, noon)]).toEqual(['23:50', '00:05']);
});
