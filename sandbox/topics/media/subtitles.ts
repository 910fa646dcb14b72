/*
 * Keeps one set of subtitles for each post and lets them be read, requested, edited and deleted. A
 * request stores a pending entry at once and replaces it with the transcription three seconds
 * later, so a client has to read again for the result. Reading goes through getPost, the changes
 * through getOwnPost, and each change ends in store, which also builds the reply.
 */
import type { PostSubtitles } from '@/media/video/subtitles/PostSubtitles';

import { api } from '../../kit/routes.ts';
import { createState, later } from '../../kit/state.ts';
import { getOwnPost, getPost, type StoredPost } from '../../world/posts.ts';

type Stored = Omit<PostSubtitles, 'mine'>;

const TRANSCRIPTION_MS = 3000;
const SAILING_POST_ID = 104;
const SILENT_CLIP = 'campfire.mp4';
const NONE: Stored = { status: 'none', cues: [] };

/**
 * Lines follow each other without a gap, each 2 long: the third runs from 4 to 6.
 */
const spoken = (...lines: string[]): Stored => ({
  status: 'ready',
  lang: 'en',
  cues: lines.map((t, index) => ({ s: index * 2, e: index * 2 + 2, t })),
});

const subtitles = createState(
  () =>
    new Map([
      [
        SAILING_POST_ID,
        spoken('The wind picked up at noon,', 'so we let the sail out', 'and forgot about the harbour.'),
      ],
    ]),
);

function transcribe({ files }: StoredPost): Stored {
  return files.some(({ filename }) => filename === SILENT_CLIP)
    ? { status: 'failed', cues: [], error: 'NO_SPEECH' }
    : spoken('Good morning, everyone.', 'Just look at this few.', 'I could stay here all day.');
}

function store(post: StoredPost, value: Stored) {
  subtitles().set(post.id, value);
  return { data: value };
}

api.get('post/:id/subtitles', ({ me, params }) => {
  const post = getPost(params.id);
  return { data: { ...(subtitles().get(post.id) ?? NONE), mine: post.createByUserId === me.id } };
});

api.post('post/:id/subtitles', ({ me, params, body }) => {
  const post = getOwnPost(me.id, params.id);
  const present = subtitles().get(post.id) ?? NONE;
  // A pending, ready or failed entry is handed back as it is, so a repeated request starts no
  // second timer unless it is forced.
  if (present.status !== 'none' && !body.optional.flag('force')) return { data: present };
  later(TRANSCRIPTION_MS, () => store(post, transcribe(post)));
  return store(post, { status: 'pending', cues: [] });
});

api.put('post/:id/subtitles', ({ me, params, body }) => {
  // A cue with missing or empty text is dropped before its times are read.
  const cues = body.records('cues').flatMap((cue) => {
    const t = cue.optional.text('t');
    return t ? [{ s: cue.number('s'), e: cue.number('e'), t }] : [];
  });
  return store(getOwnPost(me.id, params.id), { status: 'ready', lang: 'en', cues });
});

// NONE reads the same as no entry, so the post can be transcribed again without force.
api.delete('post/:id/subtitles', ({ me, params }) => store(getOwnPost(me.id, params.id), NONE));
