import { readNumber, readRecord, readText } from '@/lib/read';

import { v3Request } from './v3Request';

export interface V3VcvqBalance {
  /** Absent when the service sent no number. */
  balance?: number;
  lifetimeEarned?: number;
  /** Anything but "active" is shown as dormant. */
  activationState?: string;
}

export function readVcvq(value: unknown): V3VcvqBalance {
  const account = readRecord(value);
  return {
    balance: readNumber(account.balance),
    lifetimeEarned: readNumber(account.lifetimeEarned),
    activationState: readText(account.activationState),
  };
}

export const getV3Vcvq = async () => readVcvq(await v3Request('me/vcvq'));
