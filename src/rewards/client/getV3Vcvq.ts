import { readNumber, readRecord, readText } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3VcvqBalance {
  /** Absent when the service sent no number. */
  balance?: number;
  lifetimeEarned?: number;
  /** Anything but "active" is shown as dormant. */
  activationState?: string;
}

export async function getV3Vcvq(): Promise<V3VcvqBalance> {
  const account = readRecord(await v3Request('me/vcvq'));
  return {
    balance: readNumber(account.balance),
    lifetimeEarned: readNumber(account.lifetimeEarned),
    activationState: readText(account.activationState),
  };
}
