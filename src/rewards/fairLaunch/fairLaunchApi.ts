/*
 * Reads the sale and migration records from the public web API and joins them into one snapshot.
 * Four calls run side by side; each catches its own failure, reports it through a shared callback
 * and yields null, so one failure doesn't cost the others. The snapshot then fills each null from
 * the one known before.
 */
import { mapValues } from 'es-toolkit';

import { createApiClient } from '@/core/http/apiClient';
import { env } from '@/env';
import { isRecord, readNumber, readText } from '@/lib/read';

type OnFailure = (error: unknown) => void;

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
  /** Why a call failed, if one did. */
  missed?: unknown;
}

async function getRecord(path: string, onFailure: OnFailure) {
  // A failed call resolves to undefined here and so ends as null. An answer that isn't a record is
  // null too, but `onFailure` doesn't hear of it.
  const answer = await webApi.get(path).catch(onFailure);
  return isRecord(answer) ? answer : null;
}

async function getFigures(
  path: string,
  onFailure: OnFailure,
): Promise<Record<string, number | undefined> | null> {
  const record = await getRecord(path, onFailure);
  return record && mapValues(record, readNumber);
}

async function getFairlaunchInfo(onFailure: OnFailure): Promise<FairlaunchInfo | null> {
  const record = await getRecord('fairlaunch/info', onFailure);
  if (!record) return null;
  // The order matters: `phase` and `sale_active` come after the spread to replace what
  // `readNumber` made of them. Only a literal true counts as active.
  return {
    ...mapValues(record, readNumber),
    phase: readText(record.phase),
    sale_active: record.sale_active === true,
  };
}

/** Never rejects. What can't be read is as it was `known`. */
export async function getFairlaunchDashboard(known?: FairlaunchSnapshot): Promise<FairlaunchSnapshot> {
  let missed: unknown;
  // The `void` makes the handler return undefined, as `getRecord` needs. When several calls fail,
  // the last error stays.
  const onFailure = (error: unknown) => void (missed = error);
  const [fairlaunch, sale, qvr, hbqt] = await Promise.all([
    getFairlaunchInfo(onFailure),
    getFigures('sale/info', onFailure),
    getFigures('migration/qvr/stats', onFailure),
    getFigures('migration/hbqt/stats', onFailure),
  ]);
  // The fallback works by whole records: a figure missing from a new record isn't filled from the
  // old one. `missed` is of this load alone, so a good load clears it.
  return {
    fairlaunch: fairlaunch ?? known?.fairlaunch ?? null,
    sale: sale ?? known?.sale ?? null,
    qvr: qvr ?? known?.qvr ?? null,
    hbqt: hbqt ?? known?.hbqt ?? null,
    missed,
  };
}
