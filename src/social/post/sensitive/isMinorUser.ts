/*
 * Tells whether a user is under 18 by the first fact that settles it: the flag, the age, then a
 * date of birth.
 */
import type { User } from '@/core/user/User';

import { isYoungerThan } from './isYoungerThan';

const ADULT_AGE = 18;

type AgeFacts = Pick<User, 'isMinor' | 'age' | 'birthDate' | 'dateOfBirth' | 'birthday' | 'dob'>;

/** A member whose age is unknown counts as an adult. */
export function isMinorUser(user: AgeFacts | null | undefined): boolean {
  if (!user) return false;
  if (user.isMinor) return true;
  // An age of 0 counts as not given, so the date decides; a positive age wins over the date.
  if (user.age !== undefined && user.age > 0) return user.age < ADULT_AGE;

  const birthDate = user.birthDate ?? user.dateOfBirth ?? user.birthday ?? user.dob;
  return birthDate ? isYoungerThan(ADULT_AGE, birthDate) : false;
}
