/*
 * Fetches the member's engagement points and reads `data.total` from the answer, with 0 where no
 * number is found.
 */
import { mainApi } from '@/core/http/apiClient';
import { isVerdict } from '@/core/http/readFailure';
import { readNumber, readRecord } from '@/lib/read';

import { EndPoints } from './EndPoints';

/** None where the service knows of none. */
export async function getEngagementPoints(): Promise<number> {
  const answer = await mainApi.get(EndPoints.engagementPoints).catch((error: unknown) => {
    // A verdict is swallowed, which leaves `answer` undefined and so gives 0; other failures are
    // thrown on.
    if (!isVerdict(error)) throw error;
  });
  return readNumber(readRecord(readRecord(answer).data).total) ?? 0;
}
