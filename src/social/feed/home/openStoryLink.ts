import { isGone } from '@/core/http/isGone';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { feedStrings } from '@/social/feed/feedStrings';
import { fetchStory, storyRefusalOf, type StoryRefusal } from '@/social/stories/storiesApi';
import type { StoryUser } from '@/social/stories/StoryUser';
import { toast } from '@/ui/toast';

/** The story, or why it may not be seen. The id comes from a link or a push: anything but digits is no id. */
export async function openStoryLink(
  storyId: string | number | undefined,
): Promise<{ author?: StoryUser; refusal?: StoryRefusal }> {
  if (!/^\d+$/.test(String(storyId))) return {};
  try {
    return { author: await fetchStory(String(storyId)) };
  } catch (error) {
    const refusal = storyRefusalOf(error);
    if (!refusal)
      toast.show(isGone(error) ? getStrings().noLongerAvailable : getPack(feedStrings).storyLoadFailed);
    return { refusal };
  }
}
