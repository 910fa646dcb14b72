/*
 * Turns a fetched inbox into the one flat array that a list can draw. First `sectionsOf` filters
 * each bucket for the tab and folds its items by member, then `inboxLines` puts a title before
 * each section's rows and adds the children of expanded groups. No state is kept here: which
 * groups are open comes in as a list of keys.
 */
import { isOneOf, PROFESSIONAL_TYPES } from '@/notifications/NotificationType';

import type { Inbox, InboxKind } from './fetchInbox';
import { groupByUser, type NotificationGroup } from './groupByUser';
import type { InboxNotification } from './InboxNotification';

export type InboxLine =
  | { line: 'title'; key: string; name: string }
  | { line: 'single' | 'child'; key: string; item: InboxNotification }
  | { line: 'group'; key: string; item: NotificationGroup; expanded: boolean };

interface InboxSection {
  name: string;
  rows: NotificationGroup[];
}

export const isProfessional = ({ type }: InboxNotification) => isOneOf(type, PROFESSIONAL_TYPES);

const FILTERS: Partial<Record<InboxKind, (item: InboxNotification) => boolean>> = {
  fennik: ({ notificationDataType }) => notificationDataType === 'Fennik',
  corvin: isProfessional,
};

/**
 * An undefined inbox gives no sections, and a bucket left without rows is dropped, so that no
 * title stands over nothing.
 */
export function sectionsOf(inbox: Inbox | undefined, kind: InboxKind): InboxSection[] {
  const belongs = FILTERS[kind];
  return (inbox?.buckets ?? [])
    .map(({ name, items }) => ({ name, rows: groupByUser(belongs ? items.filter(belongs) : items) }))
    .filter(({ rows }) => rows.length > 0);
}

/** The sections as one flat list. Groups do not expand on the marketplace and bank tabs. */
export function inboxLines(
  sections: readonly InboxSection[],
  kind: InboxKind,
  expandedKeys: readonly string[],
): InboxLine[] {
  function linesOf(item: NotificationGroup): InboxLine[] {
    const key = item.__groupKey;
    // A group of three is one line on the bank tab; on the first tab it is one line when closed
    // and four when expanded.
    if (item.__count === 1 || kind === 'zibbo' || kind === 'bank') return [{ line: 'single', key, item }];

    const expanded = expandedKeys.includes(key);
    const children = expanded ? item.__items : [];
    return [
      { line: 'group', key, item, expanded },
      ...children.map((child): InboxLine => ({ line: 'child', key: `${key}/${child.id}`, item: child })),
    ];
  }

  return sections.flatMap(({ name, rows }) => [{ line: 'title', key: name, name }, ...rows.flatMap(linesOf)]);
}
