import { uniq } from 'es-toolkit';

import { readList, readText } from '@/lib/read';

/** The wire codes. Members know "QVR" as vCVQ. */
export const ZIBBO_TOKENS = ['QVR', 'USDC'] as const;

export type StoreToken = (typeof ZIBBO_TOKENS)[number];

export const defaultCurrency: StoreToken = 'QVR';

export const currencySupport = [
  { id: 0, token: 'QVR', name: 'vCVQ', selected: false },
  { id: 1, token: 'USDC', name: 'USDC · Polygon', selected: false },
] as const;

/** As choices, each with room for an amount. */
export const currencyStoreSupport = ZIBBO_TOKENS.map((token, id) => ({
  id,
  token,
  amount: 0,
  selected: false,
}));

const TOKEN_BY_CODE = new Map<string | undefined, StoreToken>([
  ['USDC', 'USDC'],
  ['QVR', 'QVR'],
  ['VCVQ', 'QVR'],
  ['VQVR', 'QVR'],
  ['CVQ', 'QVR'],
]);

const LABELS: Record<StoreToken, string> = { QVR: 'vCVQ', USDC: 'USDC' };

/** A store names its tokens in a list or in one text with commas, in any case and by older codes. Never empty. */
export function normalizeAcceptedTokens(value: unknown): StoreToken[] {
  const entries: unknown = Array.isArray(value) ? value : readText(value)?.split(',');
  const tokens = uniq(readList(entries, (entry) => TOKEN_BY_CODE.get(readText(entry)?.trim().toUpperCase())));
  return tokens.length > 0 ? tokens : [defaultCurrency];
}

/** @public @alias The list behind `getCurrentCurrency`. */
export const getCurrentCurrencyList = normalizeAcceptedTokens;

/** The token by which a store is addressed. */
export const getCurrentCurrency = (value: unknown) => normalizeAcceptedTokens(value)[0] ?? defaultCurrency;

export function zibboTokenLabel<Code extends string | undefined>(code: Code): string | Code {
  const token = TOKEN_BY_CODE.get(code?.toUpperCase());
  return token ? LABELS[token] : code;
}
