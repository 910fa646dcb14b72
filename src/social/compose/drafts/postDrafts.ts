import { noop, omit } from 'es-toolkit';

import { storedRecord } from '@/core/storage/storedRecord';
import { createEmitter } from '@/lib/createEmitter';
import { createQueue } from '@/lib/createQueue';
import { isRecord, readList, readRecord, readText } from '@/lib/read';

import {
  cleanFolder,
  copyNewFiles,
  removeDraftFolder,
  withCopiedFiles,
  withResolvedFiles,
} from './draftFiles';
import type { PostDraft } from './PostDraft';

const changes = createEmitter();
const enqueue = createQueue();

export const onDraftsChanged = changes.subscribe;

function readDraft(value: unknown): PostDraft | undefined {
  const stored = readRecord(value);
  const id = readText(stored.id);
  const media: unknown = readList(stored.media, (item) => (isRecord(item) ? item : undefined));
  return id ? { ...stored, id, media: media as PostDraft['media'] } : undefined;
}

const recordOf = (userId: string) =>
  storedRecord(`postDrafts:v1:${userId}`, (json) => readList(json, readDraft));

/** Rejects when the storage fails: a list taken for empty would be written over the real one. */
async function readAll(userId: string): Promise<PostDraft[]> {
  const stored = await recordOf(userId).read();
  if (stored.state === 'unreadable') throw stored.error;
  return stored.state === 'found' ? stored.value : [];
}

async function writeAll(userId: string, drafts: PostDraft[]) {
  await recordOf(userId).write(drafts);
  changes.emit();
}

async function writeFirst(userId: string, draft: PostDraft) {
  const all = await readAll(userId);
  // Its time tells one save from another, even within a millisecond, and the newest draft comes first.
  const updatedAt = Math.max(Date.now(), ...all.map((one) => (one.updatedAt ?? 0) + 1));
  const stored = { ...draft, media: withCopiedFiles(draft.id, draft.media ?? []), updatedAt };
  await writeAll(userId, [stored, ...all.filter(({ id }) => id !== draft.id)]);
  return stored;
}

const restore = (draft: PostDraft): PostDraft => ({ ...draft, media: withResolvedFiles(draft.media ?? []) });

/** The last edited first. */
export async function listDrafts(userId: string): Promise<PostDraft[]> {
  return (await readAll(userId)).map(restore).sort((a, b) => (b.updatedAt ?? 0) - (a.updatedAt ?? 0));
}

export async function getDraft(userId: string, draftId: string): Promise<PostDraft | null> {
  return (await listDrafts(userId)).find(({ id }) => id === draftId) ?? null;
}

export const saveDraft = (userId: string, draft: PostDraft): Promise<PostDraft> =>
  enqueue(async () => {
    // Copying a video takes a while, and the text must survive if the app ends meanwhile.
    let stored = await writeFirst(userId, draft);
    if (await copyNewFiles(draft.id, draft.media ?? [])) stored = await writeFirst(userId, draft);
    // A copy that stays behind only takes up room.
    await cleanFolder(draft.id, stored.media).catch(noop);
    return restore(stored);
  });

/** What is known of a post that went out. What must follow, such as its lock, may still be cut short. */
export const noteSent = (userId: string, draftId: string, news: PostDraft['sent']): Promise<void> =>
  enqueue(async () =>
    writeAll(
      userId,
      (await readAll(userId)).map((draft) =>
        draft.id === draftId ? { ...draft, sent: { ...draft.sent, ...news } } : draft,
      ),
    ),
  );

/** It is an ordinary draft again. */
export async function unmarkDraft(userId: string, draftId: string): Promise<void> {
  const draft = await getDraft(userId, draftId);
  if (draft?.sent || draft?.copyOf) await saveDraft(userId, omit(draft, ['sent', 'copyOf']));
}

export const deleteDraft = (userId: string, draftId: string): Promise<void> =>
  enqueue(async () => {
    const drafts = await readAll(userId);
    const others = drafts.filter(({ id }) => id !== draftId);
    if (others.length < drafts.length) await writeAll(userId, others);
    // The draft is gone either way.
    await removeDraftFolder(draftId).catch(noop);
  });
