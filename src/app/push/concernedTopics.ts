import type { Topic } from '@/app/routes/featureRoutes';
import type { PushPayload } from '@/core/push/PushPayload';

const SHOP: Topic[] = ['market', 'seller'];
/** Wherever something waits for money. */
const PAYMENTS: Topic[] = ['money', 'market', 'seller', 'ads', 'ai', 'jobs'];

/** By a push's kind or type. Posts, chats, calls, rides and food follow their own. */
const CONCERNED: Partial<Record<string, Topic[]>> = {
  '3': SHOP,
  '4': SHOP,
  '5': SHOP,
  '6': SHOP,
  '7': SHOP,
  ZIBBO: SHOP,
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

/** The topics whose screens may show something that the push says has changed. */
export const concernedTopics = ({ kind = '', type = '' }: PushPayload): Topic[] =>
  CONCERNED[kind] ?? CONCERNED[type] ?? [];

/** The topics whose screens ask again at any moment. Elsewhere some loads do more than read: they join, ask or lock. */
export const renewedTopics = Object.values(CONCERNED).flatMap((topics) => topics ?? []);

/**
 * Those whose screens do not ask again after minutes, either: a load may join, ask for a permission, record or hold the
 * place in a feed. What ages there asks on each return.
 */
export const lastingTopics: Topic[] = ['accounts', 'app', 'calls', 'media', 'services', 'social'];
