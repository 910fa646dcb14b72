/*
 * Reads the member's reward summary and its earning rules from the wallet service, giving absent
 * fields a plain value.
 */
import { readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';

import { walletApi } from './walletApi';

export interface EarnRule {
  kind: string;
  /** vCVQ for each action. */
  amount: number;
  /**
   * Null when the service gives no readable number, which keeps a missing maximum apart from a
   * maximum of 0.
   */
  dailyMax: number | null;
  today: number;
  /** For a rule that pays once. */
  done: boolean;
}

export interface EarnSummary {
  enabled: boolean;
  totalEarned: number;
  rules: EarnRule[];
  profileMissing: string[];
}

/**
 * A rule without a kind is still returned, with an empty `kind`, so whoever matches on it must
 * expect that.
 */
function readRule(value: unknown): EarnRule {
  const rule = readRecord(value);
  return {
    ...readNumbers(rule, ['amount', 'today']),
    kind: readText(rule.kind) ?? '',
    dailyMax: readNumber(rule.dailyMax) ?? null,
    done: Boolean(rule.done),
  };
}

export const ActivityRewards = {
  async summary(): Promise<EarnSummary> {
    const summary = readRecord(await walletApi.get('rewards'));
    return {
      enabled: Boolean(summary.enabled),
      totalEarned: readNumber(summary.totalEarned) ?? 0,
      rules: readList(summary.rules, readRule),
      profileMissing: readList(summary.profileMissing, readText),
    };
  },
};
