import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { isRecord, readRecord, type UnknownRecord } from '@/lib/read';

import { EndPoints } from './EndPoints';

export type EngagementPoints =
  | { ok: true; total: number; byType: UnknownRecord; todayByType: UnknownRecord }
  | { ok: false; reason: 'bad-shape' | 'network' | 'unauthorized' };

export async function getEngagementPoints(): Promise<EngagementPoints> {
  try {
    const { data, error } = readRecord(await mainApi.get(EndPoints.engagementPoints));
    if (!isRecord(data) || error) return { ok: false, reason: 'bad-shape' };
    return {
      ok: true,
      total: typeof data.total === 'number' ? data.total : 0,
      byType: readRecord(data.byType),
      todayByType: readRecord(data.todayByType),
    };
  } catch (error) {
    return { ok: false, reason: readFailure(error).status === 401 ? 'unauthorized' : 'network' };
  }
}
