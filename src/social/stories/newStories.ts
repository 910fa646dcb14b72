import { Fennik } from '@/core/api/Fennik';
import { CodedError } from '@/core/http/CodedError';
import { createMaker } from '@/core/sending/createMaker';
import type { MediaFile } from '@/core/upload/MediaFile';
import { readFileNames, sharesFile } from '@/core/upload/sentFiles';
import { readRecord, readText } from '@/lib/read';

import type { StoryPublishPayload } from './editor/output/StoryPublishPayload';
import { fetchMyStories } from './storiesApi';

interface StoryBody {
  content: string;
  files: [MediaFile & Partial<Pick<StoryPublishPayload, 'canvas' | 'stickers'>>];
  tagUserIds: number[];
}

export interface NewStory {
  /** What tells it from another one. */
  what: unknown;
  /** Uploads what it needs. */
  prepare: () => Promise<StoryBody> | StoryBody;
}

/** Every new story is made here: whoever looks for one without an answer knows what came of the others. */
export const newStories = createMaker({
  kind: 'story',
  list: fetchMyStories,
  prepare: async ({ prepare }: NewStory) => prepare(),
  async create(_story, _requestId, body) {
    const answer = await Fennik.createStory(body);
    // The server also refuses with a status of 200.
    const { error } = readRecord(answer);
    if (error) throw new CodedError(readText(error) ?? 'The story was refused');
    return answer;
  },
  textOf: ({ what }) => what,
  traceOf: (_, body) => ({ files: readFileNames(body?.files) }),
  isIt: ({ files }, _, sent) => sharesFile(files, readFileNames(sent.files)),
});
