/*
 * Turns each sticker into what its view needs: its state and the callbacks that its kind allows.
 * Votes and slides go to useStickerStates, while sheets and outside links pause the story and
 * resume it afterwards. Steps to another screen are handed to the host's `onExit`, which decides
 * when they run.
 */
import { useState } from 'react';

import type { StickerLive } from '@/social/stories/layers/StickerLive';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { useSheet } from '@/ui/overlays/useSheet';

import { openExternal } from './openExternal';
import type { StickerHost } from './StickerHost';
import { chainOf, joinChain, outsideLinkOf, screenStepOf, type AddYoursChain } from './stickerTargets';
import { useStickerStates } from './useStickerStates';

/** A sheet about one thing, under which the story waits. */
function usePausingSheet<Subject>({ onPause, onResume, onExit }: StickerHost) {
  const sheet = useSheet();
  const [subject, setSubject] = useState<Subject>();
  return {
    subject,
    // The subject is not cleared on closing, so the overlay keeps the sheet mounted after its
    // first opening.
    open(next: Subject) {
      onPause?.();
      setSubject(next);
      sheet.open();
    },
    // Goes round the `onClose` below, so this hook does not resume a story that is about to be
    // left.
    leave: (step: () => void) => sheet.closeThen(() => onExit(step)),
    props: {
      ...sheet.props,
      // Must follow the spread, or the sheet's own `onClose` would win and the story would stay
      // paused.
      onClose() {
        sheet.close();
        onResume?.();
      },
    },
  };
}

export function useLiveStickers(
  storyId: string,
  stickers: readonly StoryLayer[],
  isOwner: boolean,
  host: StickerHost,
) {
  const { stateOf, vote, slide } = useStickerStates(storyId, stickers);
  const responses = usePausingSheet<StoryLayer<'poll' | 'slider'>>(host);
  const chainSheet = usePausingSheet<AddYoursChain>(host);

  // The first match decides. An "Add yours" sticker whose chain has no valid id falls through to
  // the end and gets no actions.
  function actionsOf(sticker: StoryLayer): Partial<StickerLive> {
    if (sticker.kind === 'poll') {
      return { onVote: (option) => vote(sticker, option), onShowResponses: () => responses.open(sticker) };
    }
    if (sticker.kind === 'slider') {
      return {
        onInteract: (active) => (active ? host.onPause?.() : host.onResume?.()),
        onSlide: (value) => slide(sticker, value),
        onShowResponses: () => responses.open(sticker),
      };
    }
    const chain = sticker.kind === 'addYours' && chainOf(storyId, sticker);
    if (chain)
      return {
        onAddYours: () => host.onExit(() => joinChain(chain)),
        onShowAddYours: () => chainSheet.open(chain),
      };

    const link = outsideLinkOf(sticker);
    if (link) return { onOpen: () => void openExternal(link, host) };

    const step = screenStepOf(sticker);
    return step ? { onOpen: () => host.onExit(step) } : {};
  }

  const liveFor = (sticker: StoryLayer): StickerLive => ({
    isOwner,
    state: stateOf(sticker.id),
    ...actionsOf(sticker),
  });

  return { liveFor, responses, chainSheet };
}
