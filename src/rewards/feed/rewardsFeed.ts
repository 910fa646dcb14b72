/*
 * Turns a page of ledger entries into the items and the total that the rewards feed shows.
 * getLedgerRewardsFeed fetches the page and adaptLedgerToRewardsFeed maps it, asking
 * labelForLedgerEntry for the wording and the level of each entry. Amounts stay text in the items
 * and become numbers through amountOf.
 */
import { sumBy, upperFirst } from 'es-toolkit';

import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { readNumber } from '@/lib/read';
import { getV3VcvqLedger, type V3LedgerEntry, type V3LedgerPage } from '@/rewards/client/getV3VcvqLedger';

const STEP_LABELS = new Map(
  Object.entries({
    signup: 'Sign up',
    profile_photo: 'Add profile photo',
    verify_email: 'Verify email',
    verify_phone: 'Verify phone',
    link_instagram: 'Link Instagram',
    link_x: 'Link X (Twitter)',
    link_tiktok: 'Link TikTok',
    link_telegram: 'Link Telegram',
    kyc_light: 'Complete light KYC',
    first_purchase: 'Make first shop purchase',
  }),
);

/** A reward that came up from the network: what earned it, the level, and whether the rank raised it. */
const CASCADE = /^cascade:(?:order|meet|card|vcvq|giftcard):.*:L(\d+):(base|boost)$/s;

export interface LedgerFeedItem {
  id: string;
  createdAt: string;
  label: string;
  /** Of the network, for a reward that came from there. */
  level: number | null;
  /** Signed decimal text. */
  amount: string;
}

export interface LedgerRewardsFeed {
  items: LedgerFeedItem[];
  /** Of the loaded entries only, a decimal text. */
  totalEarned: string;
}

const humanizeStepKey = (key: string) => key.split('_').filter(Boolean).map(upperFirst).join(' ');

/**
 * The first matching rule wins: welcome, then onboarding, then a cascade reference, then the
 * general label.
 */
export function labelForLedgerEntry({
  eventType,
  sourceRef,
}: Pick<V3LedgerEntry, 'eventType' | 'sourceRef'>): Pick<LedgerFeedItem, 'label' | 'level'> {
  if (eventType === 'welcome' || sourceRef.startsWith('welcome'))
    return { label: 'Welcome bonus', level: null };

  if (eventType === 'onboarding' || sourceRef.startsWith('onboarding:')) {
    // Without a colon indexOf gives -1, so the slice starts at 0 and keeps the whole text. A key
    // without a fixed label is made readable: first_store_sale becomes First Store Sale.
    const key = sourceRef.slice(sourceRef.indexOf(':') + 1);
    return { label: STEP_LABELS.get(key) ?? humanizeStepKey(key), level: null };
  }

  // No match leaves level undefined. For cascade:order:abc:L3:boost, level is the text 3 and kind
  // is boost.
  const [, level, kind] = CASCADE.exec(sourceRef) ?? [];
  if (!level) return { label: 'Network activity', level: null };
  const source = kind === 'boost' ? 'Rank bonus' : 'Community reward';
  return { label: `${source} · level ${Number(level)}`, level: Number(level) };
}

/** An amount that cannot be read counts as 0. */
export const amountOf = ({ amount }: Pick<LedgerFeedItem, 'amount'>) => readNumber(amount) ?? 0;

export function adaptLedgerToRewardsFeed({ entries }: Pick<V3LedgerPage, 'entries'>): LedgerRewardsFeed {
  const items = entries.map(({ id, createdAt, amount, ...entry }) => ({
    id,
    createdAt,
    amount,
    ...labelForLedgerEntry(entry),
  }));
  // Deductions count as 0 here, so the total is what came in and not a balance.
  const total = sumBy(items, (item) => Math.max(0, amountOf(item)));
  // The commas are taken out so that the page can read the text as a number again.
  return { items, totalEarned: formatTokenAmount(total, 8).replaceAll(',', '') };
}

export const getLedgerRewardsFeed = async (limit = 50) =>
  adaptLedgerToRewardsFeed(await getV3VcvqLedger(null, limit));
