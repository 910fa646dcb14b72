/*
 * Turns an earning rule into the texts, icon and reached state of its row. The table of icons also
 * decides which kinds are known, and the names of the texts are built from the kind.
 */
import { lookUp } from '@/i18n/lookUp';
import type { EarnRule } from '@/money/balance/client/ActivityRewards';

import type { CardStrings } from './cardStrings';

const ICONS = {
  post: 'edit-3',
  video: 'video',
  follower: 'user-plus',
  invite_profile: 'send',
  invite_active: 'calendar',
  group_active: 'users',
  like: 'heart',
  comment: 'message-circle',
  live_join: 'radio',
  profile_bio: 'user-check',
} as const;

/**
 * Looks at own keys only, so a kind such as "toString" is not taken for a known one.
 */
const isKnown = (kind: string): kind is keyof typeof ICONS => Object.hasOwn(ICONS, kind);

/**
 * A daily limit comes first, so a rule with one shows its count, such as "5/5 today", even when
 * done is set. Undefined tells the caller to use the general hint.
 */
function progressText({ kind, dailyMax, today, done }: EarnRule, missing: string[], s: CardStrings) {
  if (dailyMax !== null) return `${today}/${dailyMax} ${s.walletEarnToday}`;
  if (done) return s.walletEarnDone;
  if (kind !== 'profile_bio' || missing.length === 0) return undefined;
  // A field without a text is shown by its raw name.
  const fields = missing.map((field) => lookUp(s, `walletEarnMissing_${field}`) ?? field);
  return `${s.walletEarnMissing}: ${fields.join(', ')}`;
}

/** Nothing for a kind of rule that the app does not know. */
export function describeEarnRule(rule: EarnRule, profileMissing: string[], s: CardStrings) {
  const { kind, amount, dailyMax, today, done } = rule;
  if (!isKnown(kind)) return undefined;
  return {
    kind,
    amount,
    icon: ICONS[kind],
    label: s[`walletEarn_${kind}`],
    hint: progressText(rule, profileMissing, s) ?? s[`walletEarnHint_${kind}`],
    isReached: done || (dailyMax !== null && today >= dailyMax),
  };
}
