/*
 * Maps an order's kind to its icon, its label and its crediting text. A kind without an entry gets
 * the credit card icon and the texts of vcvq, so new kinds from the server still draw.
 */
import { lookUp } from '@/i18n/lookUp';
import type { IconName } from '@/ui/icons/Icon';

import type { BankStrings } from './bankStrings';

const ICONS = new Map<string, IconName>([
  ['vcvq', 'zap'],
  ['topup', 'plus-circle'],
  ['aistore', 'cpu'],
  ['verify', 'check-circle'],
  ['zibbo', 'shopping-cart'],
  ['shopify', 'globe'],
  ['sponsor', 'star'],
  ['push', 'bell'],
  ['giftcard', 'gift'],
]);

export const kindIcon = (kind: string): IconName => ICONS.get(kind) ?? 'credit-card';

/**
 * The key is put together from the kind: "topup" reads btoKind_topup.
 */
export const kindLabel = (kind: string, s: BankStrings) => lookUp(s, `btoKind_${kind}`) ?? s.btoKind_vcvq;

/** When an order of this kind is credited. */
export const creditText = (kind: string, s: BankStrings) =>
  lookUp(s, `btoCredit_${kind}`) ?? s.btoCredit_vcvq;
