import { joinNames, type Named } from '@/core/format/names';

/** The name of a person's row, else the handle. */
export const fullName = (person?: Named | null): string =>
  joinNames(person) || (person?.username ? `@${person.username}` : '');
