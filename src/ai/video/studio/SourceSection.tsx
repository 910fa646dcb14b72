/*
 * Shows the input that fits the current mode: a slot for a photo or a clip, the member's products,
 * or the montage grid. The pick functions come from the studio, while a chosen product and a
 * removed montage item are written straight into the work through `change`.
 */
import { ui } from '@/ai/kit/ui';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { usePack } from '@/i18n/usePack';
import { Text, View } from '@/ui/primitives';

import { MontageGrid } from './MontageGrid';
import { ProductTiles } from './ProductTiles';
import { SourceSlot } from './SourceSlot';
import type { Studio } from './useStudio';

/**
 * Holds keys of the string pack, not words. The text mode has no entry, as it needs no source.
 */
const TITLES = {
  animate: 'aivPhoto',
  edit: 'aivVideo',
  product: 'aivProduct',
  montage: 'aivMontageItems',
} as const;

/** What the video is made from, which differs from mode to mode. */
export function SourceSection({ studio }: { studio: Studio }) {
  const strings = usePack(aiVideoStrings);
  const { work, change, choosePhoto, chooseClip, addToMontage } = studio;
  // A clip of unknown length counts as 0 below, so the note about the first 10 seconds stays away;
  // it also does at exactly 10 and appears at 10.5.
  const { mode, photo, clip } = work;
  // Must come before the title is looked up: it rules out the one mode that `TITLES` lacks, which
  // the compiler relies on too.
  if (mode === 'text') return null;

  return (
    <View style={ui.section}>
      <Text role="heading" style={ui.h2}>
        {strings[TITLES[mode]]}
      </Text>
      {mode === 'animate' && (
        <SourceSlot source={photo} icon="image" label={strings.aivPickPhoto} onPick={choosePhoto} />
      )}
      {mode === 'edit' && (
        <>
          <SourceSlot source={clip} icon="video" label={strings.aivPickVideo} onPick={chooseClip} />
          {clip && <Text style={ui.small}>{strings.aivVideoChosen}</Text>}
          <Text style={ui.small}>{strings.aivEditHint}</Text>
          {(clip?.duration ?? 0) > 10 && <Text style={ui.small}>{strings.aivEditFirst10}</Text>}
        </>
      )}
      {mode === 'product' && (
        <ProductTiles chosenId={work.productId} onChoose={(productId) => change({ productId })} />
      )}
      {mode === 'montage' && (
        <>
          <Text style={ui.small}>{strings.aivMontageHint}</Text>
          <MontageGrid
            items={work.items}
            onAdd={addToMontage}
            onRemove={(item) => change({ items: work.items.filter((other) => other !== item) })}
          />
        </>
      )}
    </View>
  );
}
