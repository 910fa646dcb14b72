import { mapValues } from 'es-toolkit';

import { createApiClient } from '@/core/http/apiClient';
import { env } from '@/env';
import { isRecord, readNumber, readText } from '@/lib/read';

const webApi = createApiClient(env.publicApiBaseUrl);

/** Undefined where the answer has no such figure. */
type Figures<Name extends string> = Partial<Record<Name, number>>;

export interface FairlaunchInfo extends Figures<
  | 'open_at'
  | 'total_raised_usd'
  | 'hard_cap_usd'
  | 'soft_cap_usd'
  | 'num_contributors'
  | 'min_contribution_usd'
> {
  phase?: string;
  sale_active: boolean;
}

/** Each record is null when its call failed. */
export interface FairlaunchSnapshot {
  fairlaunch: FairlaunchInfo | null;
  sale: Figures<'token_price_usd'> | null;
  qvr: Figures<'snapshot_wallets' | 'snapshot_total_qvr' | 'deposited_wallets'> | null;
  hbqt: Figures<'total_wallets' | 'wallets_with_usdt' | 'total_usdt_paid'> | null;
}

async function getRecord(path: string) {
  const answer = await webApi.get(path).catch(() => null);
  return isRecord(answer) ? answer : null;
}

async function getFigures(path: string): Promise<Record<string, number | undefined> | null> {
  const record = await getRecord(path);
  return record && mapValues(record, readNumber);
}

async function getFairlaunchInfo(): Promise<FairlaunchInfo | null> {
  const record = await getRecord('fairlaunch/info');
  if (!record) return null;
  return {
    ...mapValues(record, readNumber),
    phase: readText(record.phase),
    sale_active: record.sale_active === true,
  };
}

/** Never rejects. What can't be read is as it was `known`. */
export async function getFairlaunchDashboard(known?: FairlaunchSnapshot): Promise<FairlaunchSnapshot> {
  const [fairlaunch, sale, qvr, hbqt] = await Promise.all([
    getFairlaunchInfo(),
    getFigures('sale/info'),
    getFigures('migration/qvr/stats'),
    getFigures('migration/hbqt/stats'),
  ]);
  return {
    fairlaunch: fairlaunch ?? known?.fairlaunch ?? null,
    sale: sale ?? known?.sale ?? null,
    qvr: qvr ?? known?.qvr ?? null,
    hbqt: hbqt ?? known?.hbqt ?? null,
  };
}
