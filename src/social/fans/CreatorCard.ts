import { readId, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

export interface CreatorPlan {
  months: number;
  discountPct: number;
  /** The price of the whole plan, and the same in each token. */
  eur: number;
  rAVUD: number;
  /** Null when the plan cannot be paid in it. */
  vCVQ: number | null;
}

export interface SubscriptionState {
  /** The paid period is running. */
  active: boolean;
  autoRenew: boolean;
  periodEnd?: string;
  /** "past_due" when a renewal could not be charged. */
  status?: string;
}

/** A creator as a visitor of their profile sees them. */
export interface CreatorCard {
  isCreator: boolean;
  subscribers: number;
  lockedPosts: number;
  priceEur: number;
  plans: CreatorPlan[];
  subscription: SubscriptionState | null;
}

export interface FanSubscription extends SubscriptionState {
  creatorId: string;
  avatar?: string;
  name?: string;
  username: string;
  priceEur: number;
  token: string;
}

function readPlan(value: unknown): CreatorPlan | undefined {
  const plan = readNumbers(value, ['months', 'discountPct', 'eur', 'rAVUD']);
  return plan.months > 0 ? { ...plan, vCVQ: readNumber(readRecord(value).vCVQ) ?? null } : undefined;
}

function readSubscriptionState(value: unknown): SubscriptionState {
  const { active, autoRenew, periodEnd, status } = readRecord(value);
  return {
    active: active === true,
    autoRenew: autoRenew === true,
    periodEnd: readTime(periodEnd),
    status: readText(status),
  };
}

export function readCreatorCard(value: unknown): CreatorCard {
  const { isCreator, plans, subscription } = readRecord(value);
  return {
    ...readNumbers(value, ['subscribers', 'lockedPosts', 'priceEur']),
    isCreator: isCreator === true,
    plans: readList(plans, readPlan),
    subscription: subscription ? readSubscriptionState(subscription) : null,
  };
}

export function readFanSubscription(value: unknown): FanSubscription | undefined {
  const item = readRecord(value);
  const creatorId = readId(item.creatorId);
  if (!creatorId) return undefined;
  return {
    ...readSubscriptionState(item),
    creatorId,
    avatar: readText(item.avatar),
    name: readText(item.name),
    username: readText(item.username) ?? '',
    priceEur: readNumber(item.priceEur) ?? 0,
    token: readText(item.token) ?? '',
  };
}
