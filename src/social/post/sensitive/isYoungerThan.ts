import dayjs from 'dayjs';

/** A date that cannot be read is nobody's birthday. */
export function isYoungerThan(years: number, birthDate: string): boolean {
  // Unlike `Date`, dayjs reads a date without a time on the phone's own calendar.
  const birth = dayjs(birthDate);
  if (!birth.isValid()) return false;

  const today = dayjs();
  const isBirthdayAhead = today.format('MMDD') < birth.format('MMDD');
  return today.year() - birth.year() - Number(isBirthdayAhead) < years;
}
