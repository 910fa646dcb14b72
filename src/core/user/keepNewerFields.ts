import { isEqual, omit, pickBy } from 'es-toolkit';

import { getCurrentUser } from '@/core/store/getCurrentUser';

import type { User } from './User';

/**
 * For a request that answers the whole member. Call it before: what has changed on the phone by the time of the answer is
 * newer than that, and stays. Only the fields that the request `sets` are taken from the answer in any case.
 */
export function keepNewerFields(sets: readonly (keyof User)[] = []) {
  const before = getCurrentUser();
  return (answer: User): User => {
    const now = getCurrentUser();
    if (!before || now?.id !== before.id) return answer;
    const newer = pickBy(now, (value, field) => !isEqual(value, before[field]));
    return { ...answer, ...omit(newer, sets) };
  };
}
