/*
 * Derives an event name from a request by trying URL patterns in order and taking the first that
 * matches. Only POST requests count. The response interceptor in startAnalytics.ts passes in the
 * request of each answer it sees.
 */
import { escapeRegExp } from 'es-toolkit';

import { FennikBaseUrl, StoreBaseUrl } from '@/core/http/baseUrls';

/**
 * Matches the collection and not what lies below it: for `post`, the endings `post`, `post/` and
 * `post?x=1` match, but `post/12` does not. The base address is escaped because its dots would
 * otherwise match any character.
 */
const collection = (baseUrl: string, name: string) => new RegExp(`${escapeRegExp(baseUrl)}${name}/?(\\?|$)`);

const EVENTS: [RegExp, string][] = [
  [collection(FennikBaseUrl, 'post'), 'post_create'],
  [collection(FennikBaseUrl, 'story'), 'story_create'],
  [/\/post\/\d+\/react(\?|$)/, 'like'],
  [/\/post\/\d+\/comment(\?|$)/, 'comment'],
  [/\/post\/\d+\/share(-link)?(\?|$)/, 'share'],
  [/\/conversation\/[^/]+\/message(\?|$)/, 'chat_send'],
  [/\/live\/start(\?|$)/, 'live_start'],
  [collection(StoreBaseUrl, 'order'), 'order_create'],
  [/\/report([/?]|$)/, 'report_send'],
];

/** The event that a successful request stands for, so that features need not record it themselves. */
export function eventOfRequest({ method, url = '' }: { method?: string; url?: string }): string | undefined {
  if (method?.toLowerCase() !== 'post' || url.includes('/analytics/')) return undefined;
  return EVENTS.find(([pattern]) => pattern.test(url))?.[1];
}
