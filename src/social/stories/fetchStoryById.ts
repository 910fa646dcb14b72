/*
 * Fetches one story by its id and puts it in a one-item list to fit the shape of `StoryAuthor`; a
 * missing username becomes an empty string instead of failing the load.
 */
import { Fennik } from '@/core/api/Fennik';
import { cleanProfileUrl } from '@/core/format/urls';
import { readRecord, readText, unwrapData } from '@/lib/read';

/** @provisional An author with their stories, as the player takes them. */
export interface StoryAuthor {
  username: string;
  avatarUrl: string;
  story: unknown[];
}

export async function fetchStoryById(storyId: string): Promise<StoryAuthor> {
  const { username, avatarUrl, story } = readRecord(unwrapData(await Fennik.getStory(storyId)));
  return {
    username: readText(username) ?? '',
    avatarUrl: cleanProfileUrl(readText(avatarUrl)),
    story: [story],
  };
}
