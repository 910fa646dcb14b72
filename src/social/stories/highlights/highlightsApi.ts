/*
 * Fetches and changes highlights in a way that copes with answers that never arrive. A save reads
 * the newest version, merges the member's own changes into it and sends the result. Saving,
 * deleting and removing a story go through answerOrRepeat, whereas adding a story looks in the
 * fetched list to learn whether it took effect.
 */
import { mainApi } from '@/core/http/apiClient';
import { untilGone } from '@/core/http/isGone';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { createMaker } from '@/core/sending/createMaker';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { apiPath } from '@/lib/apiPath';
import { ownChanges } from '@/lib/ownChanges';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { onlyNewest } from '@/lib/readNewest';

import { type Highlight, readHighlight } from './Highlight';

export interface HighlightUpdate {
  title: string;
  /** Those that remain, in their new order. */
  storyIds: string[];
  coverStoryId: string | null;
}

const highlightsOf = (answer: unknown, read = readHighlight) =>
  readList(readRecord(unwrapData(answer)).highlights, read);

export const fetchMyHighlights = async (storyId?: string) =>
  highlightsOf(await mainApi.get('story-highlight/mine', { params: { storyId } }));

export const fetchProfileHighlights = async (userId: string, read = readHighlight) =>
  highlightsOf(await mainApi.get(apiPath`story-highlight/user/${userId}`), read);

const updateHighlight = (id: string, update: HighlightUpdate) =>
  answerOrRepeat(['highlight', id], () => mainApi.put(apiPath`story-highlight/${id}`, update));

/**
 * An absent cover becomes null, so the opened, typed and newest versions name "no cover" in the
 * same way.
 */
export const updateOf = ({ title, stories, coverStoryId }: Highlight): HighlightUpdate => ({
  title,
  storyIds: stories.map(({ id }) => id),
  coverStoryId: coverStoryId ?? null,
});

/** Saves the member's own changes. What another phone has done to the highlight since it was opened stays. */
export async function saveHighlight(
  opened: Highlight,
  typed: HighlightUpdate,
  merge = (newest: HighlightUpdate) => ownChanges({ opened: updateOf(opened), typed, newest }),
): Promise<void> {
  // The own list need not tell which stories a highlight holds.
  const [newest] = await fetchProfileHighlights(
    getCurrentUser()?.id ?? '',
    onlyNewest(opened, readHighlight),
  );
  // A garbled answer, which would empty the highlight.
  if (newest?.stories.length === 0 && opened.stories.length > 0)
    throw new Error('The answer holds no stories');
  // Opened as 1, 2, typed as 2, 1 and by now 1, 2, 3 on the server, the merge gives 2, 1, 3. When
  // the highlight is not found there, the typed version is sent as it is.
  await updateHighlight(opened.id, newest ? merge(updateOf(newest)) : typed);
}

export const newHighlights = createMaker({
  kind: 'highlight',
  // The story is named in the request because isIt relies on `contains`, which is told for that
  // story.
  list: ({ storyId }) => fetchMyHighlights(storyId),
  async create(highlight: { title: string; storyId: string }) {
    const answer = await mainApi.post('story-highlight', highlight);
    return readHighlight(readRecord(unwrapData(answer)).highlight);
  },
  async edit(made, { title, storyId }) {
    const sent = { title, storyIds: [storyId], coverStoryId: null };
    // Takes only the title from this edit. Stories and cover stay as the newest version has them,
    // so a highlight that got a second story since it was made keeps both when renamed.
    await saveHighlight(made, sent, (newest) => ({ ...newest, title }));
    return { ...made, title };
  },
  // The title alone would also match an older highlight of the same name that lacks the story.
  isIt: ({ title, contains }, sent) => contains && title === sent.title,
});

export const deleteHighlight = (id: string) =>
  answerOrRepeat(['highlight deletion', id], () => untilGone(mainApi.delete(apiPath`story-highlight/${id}`)));

export const addStoryToHighlight = (id: string, storyId: string) =>
  answerOr(mainApi.post(apiPath`story-highlight/${id}/stories`, { storyId }), async () => {
    const own = await fetchMyHighlights(storyId);
    // Turns false into undefined, so that a list without the story does not pass for an answer to
    // the lost request.
    return own.some((highlight) => highlight.id === id && highlight.contains) || undefined;
  });

export const removeStoryFromHighlight = (id: string, storyId: string) =>
  answerOrRepeat(['highlighted story', id, storyId], () =>
    untilGone(mainApi.delete(apiPath`story-highlight/${id}/stories/${storyId}`)),
  );
