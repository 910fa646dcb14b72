/*
 * Fetches announcements and reads them into a checked shape, and keeps the ids of dismissed ones
 * in storage on the phone.
 */
import { Announcement } from '@/core/api/Announcement';
import { storedRecord } from '@/core/storage/storedRecord';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

export interface InboxAnnouncement {
  id: string;
  title: string;
  message: string;
  opened: boolean;
}

const LIST_SIZE = 30;

/**
 * An entry without a readable id is dropped, since opening and dismissing both work by id. A
 * missing title or message becomes empty text instead.
 */
function readAnnouncement(value: unknown): InboxAnnouncement | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  return {
    id,
    title: readText(sent.title) ?? '',
    message: readText(sent.message) ?? '',
    opened: Boolean(sent.opened),
  };
}

/**
 * Makes a single request of `LIST_SIZE` entries from offset 0; no further pages are fetched.
 */
export async function loadAnnouncements(language: string): Promise<InboxAnnouncement[]> {
  const answer = await Announcement.list(LIST_SIZE, 0, language);
  return readList(readRecord(unwrapData(answer)).items, readAnnouncement);
}

/** Kept for the phone, whoever is signed in. */
export const dismissedAnnouncements = storedRecord('dismissedAnnouncements', (json) =>
  readList(json, readId),
);
