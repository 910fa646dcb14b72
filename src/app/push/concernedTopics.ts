import type { Topic } from '@/app/routes/featureRoutes';
import type { PushPayload } from '@/core/push/PushPayload';
import { corvEatPushKind, corvXPushKind } from '@/core/push/servicePushKinds';

const SHOP: Topic[] = ['market', 'seller'];
/** An order brings money too: to its store, or back to its buyer. */
const ORDERS: Topic[] = [...SHOP, 'money'];
/** Wherever something waits for money. */
const PAYMENTS: Topic[] = ['money', 'market', 'seller', 'ads', 'ai', 'jobs'];

/** By a push's kind or type. Posts, chats, calls, rides and food follow their own. */
const CONCERNED: Partial<Record<string, Topic[]>> = {
  '3': ORDERS,
  '4': ORDERS,
  '5': SHOP,
  '6': ORDERS,
  '7': ORDERS,
  ZIBBO: ORDERS,
  store_approved: [...SHOP, 'ai'],
  store_new_product: SHOP,
  store_product_updated: SHOP,
  '9': PAYMENTS,
  '60': PAYMENTS,
  FANS: PAYMENTS,
  '55': ['jobs'],
  '56': ['jobs'],
  '57': ['jobs'],
  '58': ['jobs'],
  '59': ['jobs'],
  '61': ['jobs'],
  corvin_proof: ['jobs'],
  relation_request: ['family'],
  relation_accepted: ['family'],
  claim_ready: ['rewards'],
};

/** A ride or a meal that is cancelled is paid back. */
const mayPayBack = (push: PushPayload) =>
  corvXPushKind(push) === 'rideUpdate' || corvEatPushKind(push) === 'orderUpdate';

/** The topics whose screens may show something that the push says has changed. */
export const concernedTopics = (push: PushPayload): Topic[] =>
  CONCERNED[push.kind ?? ''] ?? CONCERNED[push.type ?? ''] ?? (mayPayBack(push) ? PAYMENTS : []);
