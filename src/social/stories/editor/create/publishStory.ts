import { Fennik } from '@/core/api/Fennik';
import { answerOrFind } from '@/core/http/answerOrFind';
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

/** Answers false when the server answered nothing, so that nobody knows whether the story is up. */
export async function publishStory({
  media,
  stickers,
  canvas,
  caption,
  tagUserIds,
}: StoryPublishPayload): Promise<boolean> {
  const file = await uploadMediaForStory(media);
  const body: StoryCreateBody = {
    content: caption,
    files: [{ ...file, canvas, stickers: stickers.length > 0 ? stickers : undefined }],
    tagUserIds: tagUserIds.map(Number).filter(Number.isFinite),
  };
  const answer = await answerOrFind(Fennik.createStory(body), async () =>
    (await fetchMyStories()).find(({ files }) => files[0]?.url === file.url),
  );
  // The server also refuses with a status of 200.
  const { error } = readRecord(answer);
  if (error) throw new Error(readText(error) ?? 'The story was refused');
  return Boolean(answer);
}
