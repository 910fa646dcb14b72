import { isRecord, readNumbers } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3ShopOperations {
  actionsToday: number;
  /** How many make a worked day. */
  actionsRequired: number;
  workedDay: boolean;
  /** Worked days in a row. */
  streakDays: number;
}

/** What the member did today as a seller; null when the answer does not tell. */
export async function getShopOperationsToday(): Promise<V3ShopOperations | null> {
  const answer = await v3Request('me/shop/operations');
  if (!isRecord(answer)) return null;
  return {
    ...readNumbers(answer, ['actionsToday', 'actionsRequired', 'streakDays']),
    workedDay: answer.workedDay === true,
  };
}
