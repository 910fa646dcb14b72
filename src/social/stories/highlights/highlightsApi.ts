import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { readHighlight } from './Highlight';

export interface HighlightUpdate {
  title: string;
  /** Those that remain, in their new order. */
  storyIds: string[];
  coverStoryId: string | null;
}

const highlightsOf = (answer: unknown) => readList(readRecord(unwrapData(answer)).highlights, readHighlight);

export const fetchMyHighlights = async (storyId?: string) =>
  highlightsOf(await mainApi.get('story-highlight/mine', { params: { storyId } }));

export const fetchProfileHighlights = async (userId: string) =>
  highlightsOf(await mainApi.get(apiPath`story-highlight/user/${userId}`));

export async function createHighlight(title: string, storyId?: string) {
  const answer = await mainApi.post('story-highlight', { title, storyId });
  return readHighlight(readRecord(unwrapData(answer)).highlight);
}

export const updateHighlight = (id: string, update: HighlightUpdate) =>
  mainApi.put(apiPath`story-highlight/${id}`, update);

export const deleteHighlight = (id: string) => mainApi.delete(apiPath`story-highlight/${id}`);

export const addStoryToHighlight = (id: string, storyId: string) =>
  mainApi.post(apiPath`story-highlight/${id}/stories`, { storyId });

export const removeStoryFromHighlight = (id: string, storyId: string) =>
  mainApi.delete(apiPath`story-highlight/${id}/stories/${storyId}`);
