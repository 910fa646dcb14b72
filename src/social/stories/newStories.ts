import { Fennik } from '@/core/api/Fennik';
import { CodedError } from '@/core/http/CodedError';
import { createMaker } from '@/core/sending/createMaker';
import type { MediaFile } from '@/core/upload/MediaFile';
import { canBeOf, noteSentFiles } from '@/core/upload/sentFiles';
import { readRecord, readText } from '@/lib/read';

import type { StoryPublishPayload } from './editor/output/StoryPublishPayload';
import { fetchMyStories } from './storiesApi';

interface StoryBody {
  content: string;
  files: [MediaFile & Partial<Pick<StoryPublishPayload, 'canvas' | 'stickers'>>];
  tagUserIds: number[];
}

interface NewStory {
  /** The same for each try, whatever is changed in between. */
  formId?: string;
  /** What tells it from another one. */
  what: unknown;
  /** Uploads what it needs. */
  prepare: () => Promise<StoryBody> | StoryBody;
}

/** Every new story is made here: whoever looks for one without an answer knows what came of the others. */
export const newStories = createMaker({
  kind: 'story',
  list: fetchMyStories,
  async prepare({ formId, prepare }: NewStory) {
    const body = await prepare();
    noteSentFiles(formId, body.files);
    return body;
  },
  async create(_story, _requestId, body) {
    const answer = await Fennik.createStory(body);
    // The server also refuses with a status of 200.
    const { error } = readRecord(answer);
    if (error) throw new CodedError(readText(error) ?? 'The story was refused');
    return answer;
  },
  textOf: ({ what }) => what,
  isIt: ({ files }, { formId }) => canBeOf(formId, files),
});
