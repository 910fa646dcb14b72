import { isNotNil, noop, pickBy } from 'es-toolkit';

import { createRecordChanges } from '@/lib/createRecordChanges';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { answerSlider, fetchStickerState, votePoll } from '@/social/stories/stickers/stickerApi';
import type { StickerState } from '@/social/stories/stickers/StickerState';

const STATEFUL_KINDS = new Set(['poll', 'slider', 'addYours']);

function withVote(state: StickerState, options: readonly string[], myVote: number): StickerState {
  const counts = options.map((_option, index) => (state.counts?.[index] ?? 0) + (index === myVote ? 1 : 0));
  return { ...state, counts, total: (state.total ?? 0) + 1, myVote };
}

/** By story and sticker. The next story soon shows, and the member may be back before the server has answered. */
const answers = createRecordChanges<StickerState & { id: string }>();

/** The live state of one story's stickers. An answer shows at once, and is taken back when it is refused. */
export function useStickerStates(storyId: string, stickers: readonly StoryLayer[]) {
  const hasState = stickers.some(({ kind }) => STATEFUL_KINDS.has(kind));
  const keyOf = (stickerId: string) => `${storyId}/${stickerId}`;
  const loaded = useLoad(hasState ? ['story-stickers', storyId] : null, async (signal) => {
    const hear = answers.ask();
    const states = await fetchStickerState(storyId, signal);
    hear(Object.entries(states).map(([id, state]) => ({ ...state, id: keyOf(id) })));
    return states;
  });
  const answered = useStore(answers.records);
  const stateOf = (id: string): StickerState => ({ ...loaded.data?.[id], ...answered[keyOf(id)]?.fields });

  function answer(id: string, expected: StickerState, send: () => Promise<StickerState>) {
    // What the server leaves out stays as expected.
    const hear = (state: StickerState) => answers.note(keyOf(id), pickBy(state, isNotNil));
    answers.attempt(keyOf(id), expected, send).then(hear, noop);
  }

  return {
    stateOf,
    vote: ({ id, options }: StoryLayer<'poll'>, option: number) =>
      answer(id, withVote(stateOf(id), options, option), () => votePoll(storyId, id, option)),
    slide: ({ id }: StoryLayer<'slider'>, myValue: number) =>
      answer(id, { ...stateOf(id), myValue }, () => answerSlider(storyId, id, myValue)),
  };
}
