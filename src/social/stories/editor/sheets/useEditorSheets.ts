import { useState } from 'react';

import type { StoryLayer } from '@/social/stories/layers/StoryLayer';

const COMPOSERS = ['text', 'poll', 'slider', 'hashtag', 'addYours', 'link', 'donation'] as const;

export type SheetName =
  | (typeof COMPOSERS)[number]
  | 'stickers'
  | 'musicChoice'
  | 'music'
  | 'spotify'
  | 'place'
  | 'mention'
  | 'gif'
  | 'crop'
  | 'more';

/** The sheet that edits a layer. The prompt of a joined chain is not the member's to change. */
export const composerOf = (layer: StoryLayer): SheetName | undefined =>
  layer.kind === 'addYours' && layer.chainStoryId ? undefined : COMPOSERS.find((kind) => kind === layer.kind);

/** One sheet at a time, open on a layer or for a new one. */
export function useEditorSheets() {
  const [shown, setShown] = useState<{ name: SheetName; editing?: StoryLayer }>();
  const close = () => setShown(undefined);

  return {
    editing: shown?.editing,
    open: (name: SheetName, editing?: StoryLayer) => setShown({ name, editing }),
    close,
    propsOf: (name: SheetName) => ({
      visible: shown?.name === name,
      /** Leaves another sheet alone that has come up meanwhile. */
      onClose: () => setShown((now) => (now?.name === name ? undefined : now)),
    }),
  };
}

export type Sheets = ReturnType<typeof useEditorSheets>;
