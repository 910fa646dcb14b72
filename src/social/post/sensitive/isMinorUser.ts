import dayjs from 'dayjs';

import type { User } from '@/core/user/User';

const ADULT_AGE = 18;

type AgeFacts = Pick<User, 'isMinor' | 'age' | 'birthDate' | 'dateOfBirth' | 'birthday' | 'dob'>;

/** A member whose age is unknown counts as an adult. */
export function isMinorUser(user: AgeFacts | null | undefined): boolean {
  if (!user) return false;
  if (user.isMinor) return true;
  if (user.age !== undefined && user.age > 0) return user.age < ADULT_AGE;

  // Unlike `Date`, dayjs reads a date without a time on the phone's own calendar.
  const birth = dayjs(user.birthDate ?? user.dateOfBirth ?? user.birthday ?? user.dob ?? null);
  if (!birth.isValid()) return false;

  const today = dayjs();
  const isBirthdayAhead = today.format('MMDD') < birth.format('MMDD');
  return today.year() - birth.year() - Number(isBirthdayAhead) < ADULT_AGE;
}
