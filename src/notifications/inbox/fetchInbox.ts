/*
 * Loads the inbox of one tab and reshapes the answer into named buckets and an unread count. The
 * helpers below derive from that shape without changing it.
 */
import { Notification } from '@/core/api/Notification';
import { readList, readNumber, readRecord, unwrapData } from '@/lib/read';

import { type InboxNotification, readInboxNotification } from './InboxNotification';

export type InboxKind = 'all' | 'fennik' | 'zibbo' | 'bank' | 'corvin';

export interface InboxBucket {
  /** "today", "yesterday" or "thisMonth". */
  name: string;
  items: InboxNotification[];
}

export interface Inbox {
  buckets: InboxBucket[];
  unRead: number;
}

/**
 * Three kinds share one request, so they receive the same answer for the same size; telling them
 * apart is left to the code that uses the buckets.
 */
const LISTS = {
  all: Notification.getNotification,
  fennik: Notification.getNotification,
  corvin: Notification.getNotification,
  zibbo: Notification.getZibbonotification,
  bank: Notification.getBanknotification,
};

/** The list grows by its size, so the page is always the first. */
export async function fetchInbox(kind: InboxKind, size: number): Promise<Inbox> {
  const { listData, unRead } = readRecord(unwrapData(await LISTS[kind](0, size)));
  return {
    buckets: Object.entries(readRecord(listData)).map(([name, items]) => ({
      name,
      items: readList(items, readInboxNotification),
    })),
    unRead: readNumber(unRead) ?? 0,
  };
}

/**
 * Gives an empty array before the first load, so callers can search it at once.
 */
export const itemsOf = (inbox: Inbox | undefined) => inbox?.buckets.flatMap(({ items }) => items) ?? [];

/**
 * Copies buckets and items, so the inbox passed in keeps its read marks and its count.
 */
export const asAllRead = ({ buckets }: Inbox): Inbox => ({
  unRead: 0,
  buckets: buckets.map(({ name, items }) => ({
    name,
    items: items.map((item) => ({ ...item, isRead: true })),
  })),
});
