/*
 * Draws a question with an emoji slider and decides from live.state what SliderTrack may do. The
 * owner and a member who has answered see the average and cannot slide; anyone else slides through
 * live.onSlide.
 */
import { usePack } from '@/i18n/usePack';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Text } from '@/ui/primitives';

import { look } from './look';
import { SliderTrack } from './SliderTrack';
import { StickerCard } from './StickerCard';
import { StickerTap } from './StickerTap';

/** Far enough from the end to show that the emoji can move. */
const RESTING_VALUE = 0.12;

export function SliderView({ layer, live }: LayerViewProps<'slider'>) {
  const strings = usePack(stickerStrings);
  const { avg, total = 0, myValue } = live?.state ?? {};
  // An answer of 0 is still an answer, hence the test against undefined.
  const showsResults = live?.isOwner || myValue !== undefined;
  const average = avg === undefined ? strings.seNoAnswers : `${strings.seAverage} ${Math.round(avg * 100)}%`;

  // The thumb stands on the member's own answer, or for the owner on the average, or else at rest.
  // The ?? keeps an answer of 0, which || would replace.
  return (
    <StickerCard question={layer.question}>
      <SliderTrack
        label={layer.question || strings.seSlider}
        emoji={layer.emoji}
        value={myValue ?? (live?.isOwner ? avg : undefined) ?? RESTING_VALUE}
        average={showsResults ? avg : undefined}
        onInteract={live?.onInteract}
        onSlide={showsResults ? undefined : live?.onSlide}
      />
      {showsResults && <Text style={look.note}>{total > 0 ? `${average} · ${total}` : average}</Text>}
      {live?.isOwner && (
        <StickerTap onPress={live.onShowResponses} style={look.button}>
          <Text style={look.buttonText}>{strings.seSeeWho}</Text>
        </StickerTap>
      )}
    </StickerCard>
  );
}
