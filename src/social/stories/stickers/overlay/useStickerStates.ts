import { omit } from 'es-toolkit';
import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { answerSlider, fetchStickerState, votePoll } from '@/social/stories/stickers/stickerApi';
import type { StickerState } from '@/social/stories/stickers/StickerState';

const STATEFUL_KINDS = new Set(['poll', 'slider', 'addYours']);

function withVote(state: StickerState, options: readonly string[], myVote: number): StickerState {
  const counts = options.map((_option, index) => (state.counts?.[index] ?? 0) + (index === myVote ? 1 : 0));
  return { ...state, counts, total: (state.total ?? 0) + 1, myVote };
}

/** The live state of one story's stickers. An answer shows at once, and is taken back when it is refused. */
export function useStickerStates(storyId: string, stickers: readonly StoryLayer[]) {
  const hasState = stickers.some(({ kind }) => STATEFUL_KINDS.has(kind));
  const loaded = useLoad(hasState ? ['story-stickers', storyId] : null, (signal) =>
    fetchStickerState(storyId, signal),
  );
  // Kept apart from what was loaded, so that a late load cannot erase an answer.
  const [answered, setAnswered] = useState<Record<string, StickerState>>({});
  const states = new Map(Object.entries({ ...loaded.data, ...answered }));

  function answer(stickerId: string, expected: StickerState, request: Promise<StickerState>) {
    const show = (state: StickerState) => setAnswered((all) => ({ ...all, [stickerId]: state }));
    show(expected);
    request.then(show, () => setAnswered((all) => omit(all, [stickerId])));
  }

  return {
    states,
    vote: ({ id, options }: StoryLayer<'poll'>, option: number) =>
      answer(id, withVote(states.get(id) ?? {}, options, option), votePoll(storyId, id, option)),
    slide: ({ id }: StoryLayer<'slider'>, myValue: number) =>
      answer(id, { ...states.get(id), myValue }, answerSlider(storyId, id, myValue)),
  };
}
