import { Fennik } from '@/core/api/Fennik';
import { CodedError } from '@/core/http/CodedError';
import { createMaker } from '@/core/sending/createMaker';
import type { MediaFile } from '@/core/upload/MediaFile';
import { createAccountStore } from '@/lib/createAccountStore';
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

/** What went out with each story, by its form. A restart forgets it. */
const sentFiles = createAccountStore(() => new Map<string | undefined, MediaFile[]>());

/** Every new story is made here: whoever looks for one without an answer knows what came of the others. */
export const newStories = createMaker({
  kind: 'story',
  list: fetchMyStories,
  async prepare({ formId, prepare }: NewStory) {
    const body = await prepare();
    const earlier = sentFiles.get().get(formId) ?? [];
    sentFiles.get().set(formId, [...earlier, ...body.files]);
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
  // Another phone of the member may have published one meanwhile. The server can give a video a new address.
  isIt({ files: [file] }, { formId }) {
    const sent = sentFiles.get().get(formId);
    return !sent || sent.some(({ url, filename }) => url === file?.url || filename === file?.filename);
  },
});
