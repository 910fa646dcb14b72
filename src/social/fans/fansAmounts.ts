import { parseAmount } from '@/lib/amount';

import type { FansSettings } from './FansSettings';

/** NaN for a text that is no amount: it lies within no bounds, and reaches the server as null. */
export const typedEuros = (typed: string): number => parseAmount(typed)?.toNumber() ?? NaN;

const within = (amount: number, min: number, max: number) =>
  amount >= min && amount <= max ? amount : undefined;

export const validTip = (typed: string, { tipMin, tipMax }: FansSettings) =>
  within(typedEuros(typed), tipMin, tipMax);

/** Rounded to whole cents before it is checked. */
export const validPostPrice = (typed: string, { ppvMin, ppvMax }: FansSettings) =>
  within(parseAmount(typed)?.round(2).toNumber() ?? NaN, ppvMin, ppvMax);

export const creatorShare = (commissionPct: number): number => 100 - commissionPct;
