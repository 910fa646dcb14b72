/*
 * Combines the loaded announcements with the ids dismissed on the phone, and tracks which one is
 * open in detail. Opening and dismissing update the loaded data without waiting for the server or
 * storage, so the inbox reacts at once.
 */
import { union } from 'es-toolkit';
import { useState } from 'react';

import { Announcement } from '@/core/api/Announcement';
import { quietly } from '@/core/storage/quietStorage';
import { useLanguage } from '@/i18n/appLanguage';
import { type Id, sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnOpening } from '@/navigation/useOnOpening';

import { dismissedAnnouncements, type InboxAnnouncement, loadAnnouncements } from './announcementsApi';

export function useAnnouncements(opening: { openAnnouncementId?: Id }) {
  const language = useLanguage();
  const loaded = useLoad(['announcements', language], () => loadAnnouncements(language));
  const dismissed = useLoad(['dismissed-announcements'], () => dismissedAnnouncements.readOr<string[]>([]));
  const [detail, setDetail] = useState<InboxAnnouncement>();
  const items = loaded.data ?? [];

  function openAnnouncementDetail(announcement: InboxAnnouncement) {
    setDetail(announcement);
    // One that was opened before is only shown again; it needs neither a request nor a change to
    // the list.
    if (announcement.opened) return;
    void quietly('marking an announcement', () => Announcement.markOpened(announcement.id));
    loaded.update((all) =>
      all.map((item) => (item.id === announcement.id ? { ...item, opened: true } : item)),
    );
  }

  function dismissAnnouncement({ id }: InboxAnnouncement) {
    // Applied both to the loaded ids and to the stored ones. `union` keeps an id from being added
    // twice: ['1', '2'] with '2' stays ['1', '2'].
    const add = (ids: string[] = []) => union(ids, [id]);
    dismissed.update(add);
    void quietly('dismissing an announcement', () => dismissedAnnouncements.update(add));
  }

  // Searched among all items, not just the listed ones, so a dismissed announcement can still be
  // opened by its id.
  const named = items.find(({ id }) => sameId(opening.openAnnouncementId, id));
  useOnChange(opening, loaded.reload);
  useOnOpening(opening, named, openAnnouncementDetail);

  // Until the dismissed ids have been read nothing is listed, so a dismissed card does not flash
  // up first.
  return {
    listed: items.filter(({ id }) => dismissed.data && !dismissed.data.includes(id)),
    detail,
    closeDetail: () => setDetail(undefined),
    openAnnouncementDetail,
    dismissAnnouncement,
  };
}
