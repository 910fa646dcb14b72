/*
 * Keeps events in memory, oldest first, along with the choice that decides whether they are kept
 * at all. New events join at the end, batches leave from the front, and a subscriber hears when
 * enough have gathered.
 */
import { createEmitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';

import type { AnalyticsEvent } from './AnalyticsEvent';

const MAX_QUEUED = 300;
const FLUSH_AT_LENGTH = 30;
const BATCH_SIZE = 100;

/** Until the stored choice has been read it is "unread": events are kept, and none is sent. */
export const analyticsChoice = createStore<'unread' | 'on' | 'off'>('unread');

const filled = createEmitter();
let queue: AnalyticsEvent[] = [];

export const onQueueFilled = filled.subscribe;
export const hasQueuedEvents = () => queue.length > 0;
/**
 * Removes what it returns, so a batch whose sending fails is the caller's to retry; it does not
 * come back here.
 */
export const takeBatch = () => queue.splice(0, BATCH_SIZE);

export function clearQueue() {
  queue = [];
}

export function enqueue(event: Omit<AnalyticsEvent, 'at'>) {
  if (analyticsChoice.get() === 'off') return;
  queue.push({ ...event, at: Date.now() });
  // The 301st event pushes out the oldest, so a long time without sending costs early events and
  // not recent ones.
  if (queue.length > MAX_QUEUED) queue.shift();
  // Fires for each event from the 30th on, until a batch is taken, so a flush that was skipped
  // gets another trigger.
  if (queue.length >= FLUSH_AT_LENGTH) filled.emit();
}
