/*
 * Keeps each member's unfinished stories as one stored list, with their media files in a folder
 * per draft. Stored drafts name files by token, and reading turns the tokens into usable paths.
 * Saving and deleting share one queue, since each reads the list and writes it back whole.
 */
import { storedRecord } from '@/core/storage/storedRecord';
import { createEmitter } from '@/lib/createEmitter';
import { createQueue } from '@/lib/createQueue';
import { readList } from '@/lib/read';

import { keepDraftFiles, removeDraftFiles, resolveDraftFiles } from './draftFiles';
import { readStoryDraft, type StoryDraft, type StoryDraftData } from './StoryDraft';

const inTurn = createQueue();

/** Fires after every write. */
export const storyDraftsChanged = createEmitter();

const draftsOf = (userId: string) =>
  storedRecord(`storyDrafts:v1:${userId}`, (json) => readList(json, readStoryDraft));

const withPaths = async (draft: StoryDraft): Promise<StoryDraft> => ({
  ...draft,
  data: await resolveDraftFiles(draft.data),
});

/** The latest first. Never rejects. */
export async function listStoryDrafts(userId: string): Promise<StoryDraft[]> {
  // Copied before sorting, because sort reorders an array in place.
  const drafts = await draftsOf(userId).readOr([]);
  return Promise.all([...drafts].sort((a, b) => b.updatedAt - a.updatedAt).map(withPaths));
}

/**
 * Null also when the list could not be read, as listing then yields no drafts.
 */
export async function getStoryDraft(userId: string, draftId: string): Promise<StoryDraft | null> {
  return (await listStoryDrafts(userId)).find(({ id }) => id === draftId) ?? null;
}

/** Rejects when the storage cannot be read or written, and leaves the other drafts as they were. */
export function saveStoryDraft(userId: string, draftId: string, data: StoryDraftData): Promise<StoryDraft> {
  return inTurn(async () => {
    const now = Date.now();
    // Files are copied before the list is written, so a stored token names a file already in
    // place.
    const draft = { id: draftId, createdAt: now, updatedAt: now, data: await keepDraftFiles(draftId, data) };
    // A draft saved at 1000 and again at 5000 keeps createdAt 1000 and gets updatedAt 5000. Its
    // old entry is filtered out, so an id occurs once.
    const [saved = draft] = await draftsOf(userId).update((drafts = []) => [
      { ...draft, createdAt: drafts.find(({ id }) => id === draftId)?.createdAt ?? now },
      ...drafts.filter(({ id }) => id !== draftId),
    ]);
    storyDraftsChanged.emit();
    return withPaths(saved);
  });
}

export function deleteStoryDraft(userId: string, draftId: string): Promise<void> {
  return inTurn(async () => {
    const record = draftsOf(userId);
    const stored = await record.read();
    // Thrown before anything is removed, so the files stay while the list is unknown.
    if (stored.state === 'unreadable') throw stored.error;
    if (stored.state === 'found' && stored.value.some(({ id }) => id === draftId)) {
      await record.write(stored.value.filter(({ id }) => id !== draftId));
      storyDraftsChanged.emit();
    }
    // Runs after the list is written, and also when the id was not listed, which clears a leftover
    // folder.
    await removeDraftFiles(draftId);
  });
}
