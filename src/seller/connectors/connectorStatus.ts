/*
 * Turns the raw state of a shop connection, its failures, warnings and dates into words and tones
 * to show. The caller passes in its own `t`, so nothing here holds state or calls a hook. Request
 * failures go through `errorText`, which settles two special codes and leaves the rest to
 * `codeText`, also used directly for codes stored with a connection.
 */
import { compact } from 'es-toolkit';

import { writeDate } from '@/core/format/intl';
import { MARKET_SERVICE } from '@/core/http/MARKET_SERVICE';
import { readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { DATE_LOCALES } from '@/i18n/DATE_LOCALES';
import type { Language } from '@/i18n/languages';

import type { ShopConnection } from './ShopConnection';
import { hasShopConnectorsKey, type useShopConnectorsStrings } from './shopConnectorsText';

type T = ReturnType<typeof useShopConnectorsStrings>['t'];

/**
 * The order decides: a running sync hides every other state, and a paused or disconnected shop
 * doesn't turn red over its last failed sync.
 */
export function connectionState(t: T, { syncing, status, lastSyncStatus }: ShopConnection) {
  if (syncing) return { label: t('stSyncing'), tone: 'yellow' } as const;
  if (status === 'DISCONNECTED') return { label: t('stDisconnected'), tone: 'soft' } as const;
  if (status === 'PAUSED') return { label: t('stPaused'), tone: 'soft' } as const;
  return [status, lastSyncStatus].includes('ERROR')
    ? ({ label: t('stError'), tone: 'red' } as const)
    : ({ label: t('stConnected'), tone: 'green' } as const);
}

const TITLES: Record<string, string> = {
  WOOCOMMERCE: 'WooCommerce',
  PRESTASHOP: 'PrestaShop',
  SHOPIFY: 'Shopify',
};

export const typeTitle = (t: T, type: string) => TITLES[type] ?? t('feedTitle');

export const connectionName = (t: T, { shopName, siteHost, type }: ShopConnection) =>
  shopName ?? siteHost ?? typeTitle(t, type);

export function codeText(t: T, code?: string, message = ''): string {
  // A missing code would make the key "err_undefined", so the code itself is tested too.
  const key = `err_${code}`;
  if (code && hasShopConnectorsKey(key)) return t(key);
  // A message that is blank or has a code in it is not fit for reading, so the generic text
  // replaces it.
  return message.trim() && !readCodeInMessage(message.trim()) ? message : t('errGeneric');
}

export function errorText(t: T, error: unknown): string {
  const { code, message } = readFailure(error);
  if (code === MARKET_SERVICE.unreachable) return t('offline');
  return code === MARKET_SERVICE.signedOut ? t('sessionNotReady') : codeText(t, code, message);
}

/** A warning is a code, and after a colon perhaps what it is about: "MISSING_READ:orders,customers". */
export function warningText(t: T, warning: string): string {
  // "MISSING_READ:orders,customers" gives the key "warn_MISSING_READ" and the list "orders,
  // customers"; an unknown code leaves the warning as it came.
  const [code, list = ''] = warning.split(':');
  const key = `warn_${code}`;
  return hasShopConnectorsKey(key) ? t(key, { list: compact(list.split(',')).join(', ') }) : warning;
}

export function fmtDate(value: string | undefined, lang: Language): string {
  const date = new Date(value ?? '');
  // A missing value becomes '', which parses to an invalid date and so ends here as well.
  if (Number.isNaN(date.getTime())) return '—';
  return writeDate(date, DATE_LOCALES[lang], {
    day: '2-digit',
    month: 'short',
    hour: '2-digit',
    minute: '2-digit',
  });
}
