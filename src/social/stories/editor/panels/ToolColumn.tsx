/*
 * Lists the editor's tools in a scrolling column. Most buttons ask the parent to open a sheet,
 * drawing and downloading have callbacks of their own, and the filters open on another screen
 * whose result is written back through `edit`. The column measures its height and drops first the
 * gaps and then the labels when room is short.
 */
import { omit } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { SheetName } from '@/social/stories/editor/sheets/useEditorSheets';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { isVideoWork, type StoryWork, withFilterResult } from '@/social/stories/editor/StoryWork';
import type { WorkEdits } from '@/social/stories/editor/useStoryWork';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { ToolButton } from '@/ui/buttons/ToolButton';
import { ScrollView, StyleSheet } from '@/ui/primitives';

/** Lower down the last tools would be out of sight, with nothing to tell that there are more. */
const ROOMY_HEIGHT = 572;
/**
 * Lower than `ROOMY_HEIGHT`, so a column without labels has lost its gaps already. At 600 it has
 * both, at 550 only labels, at 500 neither.
 */
const LABELLED_HEIGHT = 536;

interface Props {
  work: StoryWork;
  edit: WorkEdits;
  onOpen: (sheet: SheetName) => void;
  onDraw: () => void;
  onDownload: () => void;
}

export function ToolColumn({ work, edit, onOpen, onDraw, onDownload }: Props) {
  const common = useStrings();
  const strings = usePack(storyEditorStrings);
  const { seMusic, seMention } = usePack(stickerStrings);
  const { media, music } = work;

  // Infinity stands until the first layout, so the tools start out with labels and gaps.
  const [height, setHeight] = useState(Infinity);
  const isBare = height < LABELLED_HEIGHT;

  // The music is kept on the work, not edited here, so it is left out of the media that the filter
  // screen gets.
  const openFilters = () =>
    navigate(screens.mediaFilterEditor, {
      media: omit(media, ['music']),
      filtersOnly: true,
      // `media` is the one from the moment the filters were opened, and the result is merged into
      // that.
      onDone: (result) => edit.set({ media: withFilterResult(media, result) }),
    });

  // The music button lights up for any track that is not null, the filter button once the media
  // has filter settings. Cropping is offered for photos alone, since a video has no such step
  // here.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={styles.column}
      contentContainerStyle={[styles.tools, height < ROOMY_HEIGHT && styles.tight]}
    >
      <ToolButton
        isBare={isBare}
        icon={{ type: 'Ionicons', name: 'text' }}
        label={strings.seText}
        onPress={() => onOpen('text')}
      />
      <ToolButton
        isBare={isBare}
        icon="smile"
        label={strings.overlayStickers}
        onPress={() => onOpen('stickers')}
      />
      <ToolButton
        isBare={isBare}
        icon="music"
        label={seMusic}
        selected={music !== null}
        onPress={() => onOpen('musicChoice')}
      />
      <ToolButton
        isBare={isBare}
        icon="aperture"
        label={strings.filtersTitle}
        selected={Boolean(media.filterParams)}
        onPress={openFilters}
      />
      {!isVideoWork(work) && (
        <ToolButton isBare={isBare} icon="crop" label={strings.seCrop} onPress={() => onOpen('crop')} />
      )}
      <ToolButton isBare={isBare} icon="at-sign" label={seMention} onPress={() => onOpen('mention')} />
      <ToolButton isBare={isBare} icon="edit-2" label={strings.drawTitle} onPress={onDraw} />
      <ToolButton isBare={isBare} icon="download" label={strings.seDownload} onPress={onDownload} />
      <ToolButton isBare={isBare} icon="more-horizontal" label={common.more} onPress={() => onOpen('more')} />
    </ScrollView>
  );
}

/**
 * `flexGrow` on the content lets a short list be centred in the column, while a longer one can
 * still scroll.
 */
const styles = StyleSheet.create({
  column: { width: 60, flexGrow: 0 },
  tools: { flexGrow: 1, justifyContent: 'center', gap: 4 },
  tight: { gap: 0 },
});
