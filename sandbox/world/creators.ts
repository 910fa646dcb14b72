/*
 * Supplies the paid side of creator profiles: the shared price limits, a profile per member, and
 * the subscriptions and payments that the sandbox starts with. Profiles are made from common
 * defaults with the seeded values laid on top. Subscriptions and payments are separate lists that
 * refer to fans and creators by member id, so a change in one does not carry over to the other.
 */
import type { SubscriptionState } from '@/social/fans/CreatorCard';
import type { CreatorProfile } from '@/social/fans/CreatorProfile';
import type { FansSettings } from '@/social/fans/FansSettings';

import { createMemberState, createState } from '../kit/state.ts';
import { ago, fromNow } from '../kit/time.ts';
import { getMember, idOf } from './members.ts';
import type { Username } from './people.ts';

export const FANS_SETTINGS: FansSettings = {
  tipMin: 1,
  tipMax: 200,
  ppvMin: 1,
  ppvMax: 100,
  subMin: 2.99,
  subMax: 49.99,
  commissionPct: 20,
  vcvqDiscountPct: 10,
  minPayoutEur: 20,
};

/**
 * Settings are left out because they are the same for all creators and live in FANS_SETTINGS.
 */
type Creator = Omit<CreatorProfile, 'settings'>;

export interface Subscription extends Omit<SubscriptionState, 'active'> {
  fanId: number;
  creatorId: number;
  /**
   * Can lie in the past: Chloe's subscription to Kenji ended 12 days ago and is still in the list.
   */
  periodEnd: string;
  token: string;
}

export interface FanPayment {
  fanId: number;
  creatorId: number;
  kind: 'subscription' | 'renewal' | 'ppv_post' | 'tip';
  grossEur: number;
  token: string;
  createdAt: string;
  postId?: number;
}

const SEEDED_CREATORS: Record<string, Partial<Creator>> = {
  maya: {
    status: 'active',
    priceEur: 4.99,
    discount3: 10,
    discount12: 25,
    welcomeMessage: 'Welcome aboard! New sketchbook pages every Sunday.',
  },
  kenji: { status: 'active', priceEur: 6.99, discount6: 15, discount12: 20 },
};

/**
 * Kenji sets no discount3, so his stays 0 while discount6 becomes 15. A member without a seeded
 * entry gets just the defaults and has no status or price.
 */
export const creatorOf = createMemberState((memberId): Creator => ({
  discount3: 0,
  discount6: 0,
  discount12: 0,
  welcomeMessage: '',
  ...SEEDED_CREATORS[getMember(memberId).username],
}));

const seedSubscription = (
  fan: Username,
  creator: Username,
  days: number,
  autoRenew = true,
): Subscription => ({
  fanId: idOf(fan),
  creatorId: idOf(creator),
  periodEnd: fromNow({ days }),
  autoRenew,
  token: 'rAVUD',
});

export const subscriptions = createState(() => [
  seedSubscription('ava', 'maya', 29),
  seedSubscription('diego', 'maya', 24),
  seedSubscription('chloe', 'maya', 6, false),
  seedSubscription('hana', 'kenji', 17),
  seedSubscription('chloe', 'kenji', -12, false),
]);

/**
 * The payments all go to Maya. The list below is not sorted, so its calls have to be written with
 * rising `days`.
 */
const seedPayment = (
  fan: Username,
  kind: FanPayment['kind'],
  grossEur: number,
  days: number,
  token = 'rAVUD',
): FanPayment => ({
  fanId: idOf(fan),
  creatorId: idOf('maya'),
  kind,
  grossEur,
  token,
  createdAt: ago({ days }),
});

/** Newest first. */
export const fanPayments = createState(() => [
  seedPayment('ava', 'renewal', 4.99, 1),
  seedPayment('diego', 'subscription', 4.99, 6),
  seedPayment('ava', 'tip', 2, 17, 'vCVQ'),
  seedPayment('chloe', 'subscription', 4.99, 24),
]);
