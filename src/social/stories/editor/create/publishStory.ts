import { notSent } from '@/core/sending/notSent';
import { uploadMediaForStory } from '@/core/upload/uploadMedia';
import type { StoryPublishPayload } from '@/social/stories/editor/output/StoryPublishPayload';
import { type NewStory, newStories } from '@/social/stories/newStories';

/**
 * Answers false when the server answered nothing, so that nobody knows whether the story is up. `formId` is the same for
 * each try of one story.
 */
export async function publishStory(story: StoryPublishPayload, formId?: string): Promise<boolean> {
  const { media, stickers, canvas, caption, tagUserIds } = story;
  const body: NewStory = {
    // Each try draws and uploads the picture anew, so only the form tells one photo without a word from another.
    what: [formId, stickers, canvas, caption, tagUserIds],
    prepare: async () => ({
      content: caption,
      files: [
        {
          ...(await uploadMediaForStory(media)),
          canvas,
          stickers: stickers.length > 0 ? stickers : undefined,
        },
      ],
      tagUserIds: tagUserIds.map(Number).filter(Number.isFinite),
    }),
  };
  try {
    return Boolean(await newStories.begin(formId)(body));
  } catch (error) {
    if (formId && !(await newStories.mayBeMade(formId, body, error))) notSent(error);
    throw error;
  }
}
