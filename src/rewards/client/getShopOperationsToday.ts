import { isAuthFailure } from '@/core/session/AuthFailureError';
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

/** What the member did today as a seller; null when that cannot be told. Only an ended session rejects. */
export async function getShopOperationsToday(): Promise<V3ShopOperations | null> {
  try {
    const answer = await v3Request('me/shop/operations');
    if (!isRecord(answer)) return null;
    return {
      ...readNumbers(answer, ['actionsToday', 'actionsRequired', 'streakDays']),
      workedDay: answer.workedDay === true,
    };
  } catch (error) {
    if (isAuthFailure(error)) throw error;
    return null;
  }
}
