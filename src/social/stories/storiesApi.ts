import { Fennik } from '@/core/api/Fennik';
import { readFailure } from '@/core/http/readFailure';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { readStoryItem, type StoryItem } from './StoryItem';
import { inRingOrder, readStoryUser, type StoryUser } from './StoryUser';

const listOf = (answer: unknown) => readRecord(unwrapData(answer)).list;

export async function fetchMyStories(): Promise<StoryItem[]> {
  return readList(listOf(await Fennik.getMyStories()), readStoryItem);
}

/** The members whose stories one may see, in ring order. The server answers them for one's own id. */
export async function fetchStoryUsers(ownId: string): Promise<StoryUser[]> {
  return inRingOrder(readList(listOf(await Fennik.getUserStories(ownId)), readStoryUser));
}

export async function fetchStoriesOf(otherUserId: string): Promise<StoryItem[]> {
  return readList(listOf(await Fennik.getUserStories(otherUserId)), readStoryItem);
}

/** The owner, with that one story. */
export async function fetchStory(storyId: string): Promise<StoryUser> {
  const owner = readStoryUser(unwrapData(await Fennik.getStory(storyId)));
  if (!owner?.story.length) throw new Error('The answer holds no story');
  return owner;
}

export type StoryRefusal = 'private' | 'blocked' | 'reported';

const REFUSALS = new Map<string | undefined, StoryRefusal>([
  ['You cant see this story 3', 'private'],
  ['You cant see this story 2', 'blocked'],
  ['You reported this story', 'reported'],
]);

/** Why `fetchStory` was refused, when the server said. */
export const storyRefusalOf = (error: unknown) => REFUSALS.get(readFailure(error).code);
