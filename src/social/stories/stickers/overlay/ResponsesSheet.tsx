/*
 * Loads the answers to one poll or slider sticker and lists them in a sheet, one row each. The
 * sticker is handed on to the rows because an answer holds only an option index or a value, which
 * needs the sticker's options or emoji to be shown.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { fetchResponses } from '@/social/stories/stickers/stickerApi';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import type { OverlayProps } from '@/ui/overlays/Overlay';
import { Sheet } from '@/ui/overlays/Sheet';

import { ResponseRow } from './ResponseRow';
import { LIST_SHEET, StickerList } from './StickerList';

interface Subject {
  storyId: string;
  sticker: StoryLayer<'poll' | 'slider'>;
}

/** Who answered what, for the story's owner. */
export function ResponsesSheet({ storyId, sticker, ...sheet }: Subject & OverlayProps) {
  const strings = usePack(stickerStrings);
  // The question may be empty, and the sheet is then named after the kind of sticker.
  const title = sticker.question || (sticker.kind === 'poll' ? strings.sePoll : strings.seSlider);
  return (
    <Sheet {...sheet} {...LIST_SHEET} title={title.toUpperCase()}>
      <Responses storyId={storyId} sticker={sticker} />
    </Sheet>
  );
}

function Responses({ storyId, sticker }: Subject) {
  const strings = usePack(stickerStrings);
  // Keyed by story and sticker, the same pair that the request takes.
  const responses = useLoad(['sticker-responses', storyId, sticker.id], () =>
    fetchResponses(storyId, sticker.id),
  );
  return (
    <StickerList
      source={responses}
      emptyText={strings.seNoAnswers}
      renderItem={({ item }) => <ResponseRow response={item} sticker={sticker} />}
    />
  );
}
