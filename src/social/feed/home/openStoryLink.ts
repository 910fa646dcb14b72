import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { feedStrings } from '@/social/feed/feedStrings';
import { fetchStoryById, type StoryAuthor } from '@/social/stories/fetchStoryById';
import { toast } from '@/ui/toast';

export type StoryRefusal = 'accountPrivate' | 'youHaveBeenBlocked' | 'youReportedThisStory';

/** By the server's own words. */
const REFUSALS = new Map<string | undefined, StoryRefusal>([
  ['You cant see this story 3', 'accountPrivate'],
  ['You cant see this story 2', 'youHaveBeenBlocked'],
  ['You reported this story', 'youReportedThisStory'],
]);

/** The story, or why it may not be seen. The id comes from a link or a push: anything but digits is no id. */
export async function openStoryLink(
  storyId: string | number | undefined,
): Promise<{ author?: StoryAuthor; refusal?: StoryRefusal }> {
  if (!/^\d+$/.test(String(storyId))) return {};
  try {
    return { author: await fetchStoryById(String(storyId)) };
  } catch (error) {
    const refusal = REFUSALS.get(readFailure(error).code);
    if (!refusal) toast.show(getPack(feedStrings).storyLoadFailed);
    return { refusal };
  }
}
