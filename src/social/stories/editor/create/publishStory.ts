import { Fennik } from '@/core/api/Fennik';
import { CodedError } from '@/core/http/CodedError';
import { createMaker } from '@/core/sending/createMaker';
import type { MediaFile } from '@/core/upload/MediaFile';
import { uploadMediaForStory } from '@/core/upload/uploadMedia';
import { readRecord, readText } from '@/lib/read';
import type { StoryPublishPayload } from '@/social/stories/editor/output/StoryPublishPayload';
import { fetchMyStories } from '@/social/stories/storiesApi';

interface StoryCreateBody {
  content: string;
  files: [MediaFile & Partial<Pick<StoryPublishPayload, 'canvas' | 'stickers'>>];
  tagUserIds: number[];
}

interface NewStory extends StoryPublishPayload {
  formId?: string;
}

const newStories = createMaker({
  kind: 'story',
  list: fetchMyStories,
  prepare: ({ media }: NewStory) => uploadMediaForStory(media),
  async create({ stickers, canvas, caption, tagUserIds }, _, file) {
    const body: StoryCreateBody = {
      content: caption,
      files: [{ ...file, canvas, stickers: stickers.length > 0 ? stickers : undefined }],
      tagUserIds: tagUserIds.map(Number).filter(Number.isFinite),
    };
    const answer = await Fennik.createStory(body);
    // The server also refuses with a status of 200.
    const { error } = readRecord(answer);
    if (error) throw new CodedError(readText(error) ?? 'The story was refused');
    return answer;
  },
  // Each try draws and uploads the picture anew, so only the form tells one photo without a word from another.
  textOf: ({ formId, stickers, canvas, caption, tagUserIds }) => [
    formId,
    stickers,
    canvas,
    caption,
    tagUserIds,
  ],
});

/**
 * Answers false when the server answered nothing, so that nobody knows whether the story is up. `formId` is the same for
 * each try of one story.
 */
export const publishStory = async (story: StoryPublishPayload, formId?: string): Promise<boolean> =>
  Boolean(await newStories.begin(formId)({ ...story, formId }));
