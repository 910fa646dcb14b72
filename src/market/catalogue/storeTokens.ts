import { uniq } from 'es-toolkit';

import { readList, readText } from '@/lib/read';
import { palette } from '@/ui/theme/palette';

/** The wire codes. Members know "QVR" as vCVQ. */
export const ZIBBO_TOKENS = ['QVR', 'USDC'] as const;

export type StoreToken = (typeof ZIBBO_TOKENS)[number];

export const defaultCurrency: StoreToken = 'QVR';

export const currencySupport = [
  { id: 0, token: 'QVR', name: 'vCVQ', selected: false },
  { id: 1, token: 'USDC', name: 'USDC · Polygon', selected: false },
] as const;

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

export const getCurrentCurrencyList = normalizeAcceptedTokens;

/** The token by which a store is addressed. */
export const getCurrentCurrency = (value: unknown) => normalizeAcceptedTokens(value)[0] ?? defaultCurrency;

export function zibboTokenLabel<Code extends string | undefined>(code: Code): string | Code {
  const token = TOKEN_BY_CODE.get(code?.toUpperCase());
  return token ? LABELS[token] : code;
}

const DEFAULT_COLOR = '#D72D2A';

const COLORS = new Map<string | undefined, { light: string; dark?: string }>([
  ['vCVQ', { light: '#ED1C24', dark: '#FFDB00' }],
  ['CVQ', { light: '#ED1C24', dark: '#FFDB00' }],
  ['QVR', { light: DEFAULT_COLOR, dark: '#FFD800' }],
  ['DOGE', { light: '#C2A633' }],
  ['BTC', { light: '#C2A633' }],
  ['ETH', { light: '#429FFF' }],
  ['USDT', { light: '#26A69A' }],
  ['USDC', { light: '#2775CA' }],
  ['PEPE', { light: '#5AAB08' }],
  ['ZURED', { light: palette.deepBlack, dark: palette.pureWhite }],
]);

export function getColorByToken(token: string | undefined, dark = false): string {
  const colors = COLORS.get(token);
  return (dark ? colors?.dark : undefined) ?? colors?.light ?? DEFAULT_COLOR;
}
