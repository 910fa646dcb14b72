/*
 * Holds the default limits and percentages for paid content and lays the server's numbers over
 * them.
 */
import { mapValues } from 'es-toolkit';

import { readNumber, readRecord } from '@/lib/read';

/** Amounts are euros. Each holds until the server says otherwise. */
export const DEFAULT_FANS_SETTINGS = {
  tipMin: 1,
  tipMax: 200,
  ppvMin: 1,
  ppvMax: 100,
  subMin: 0,
  subMax: 0,
  commissionPct: 20,
  vcvqDiscountPct: 10,
  minPayoutEur: 0,
};

export type FansSettings = typeof DEFAULT_FANS_SETTINGS;

/**
 * Goes by the names of the defaults, so extra fields are dropped and each gap is filled singly: {
 * tipMax: 50 } gives tipMax 50 and leaves tipMin at 1.
 */
export const readFansSettings = (value: unknown): FansSettings =>
  mapValues(DEFAULT_FANS_SETTINGS, (fallback, name) => readNumber(readRecord(value)[name]) ?? fallback);
