import { typedDigits } from '@/lib/amount';

const YOUNGEST = 13;
const OLDEST = 120;

/** Puts dashes between the digits while they are typed: "2001-04-15". */
export function typedBirthDate(text: string): string {
  const digits = typedDigits(text).slice(0, 8);
  return [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6)].filter(Boolean).join('-');
}

/** The age in whole years. None for a day that does not exist. */
export function ageFromBirth(text: string, now = new Date()): number | undefined {
  const date = new Date(`${text.trim()}T00:00:00Z`);
  if (Number.isNaN(date.getTime()) || date.toISOString().slice(0, 10) !== text.trim()) return undefined;
  const years = now.getUTCFullYear() - date.getUTCFullYear();
  const hasHadBirthday = now.toISOString().slice(5, 10) >= text.trim().slice(5);
  return hasHadBirthday ? years : years - 1;
}

/** Nothing at all is fine too. */
export function isValidBirthDate(text: string, now = new Date()): boolean {
  const age = ageFromBirth(text, now);
  return text.trim() === '' || (age !== undefined && age >= YOUNGEST && age <= OLDEST);
}
