import { omit } from 'es-toolkit';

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

  const openFilters = () =>
    navigate(screens.mediaFilterEditor, {
      media: omit(media, ['music']),
      filtersOnly: true,
      onDone: (result) => edit.set({ media: withFilterResult(media, result) }),
    });

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.column}
      contentContainerStyle={styles.tools}
    >
      <ToolButton
        icon={{ type: 'Ionicons', name: 'text' }}
        label={strings.seText}
        onPress={() => onOpen('text')}
      />
      <ToolButton icon="smile" label={strings.overlayStickers} onPress={() => onOpen('stickers')} />
      <ToolButton
        icon="music"
        label={seMusic}
        selected={music !== null}
        onPress={() => onOpen('musicChoice')}
      />
      <ToolButton
        icon="aperture"
        label={strings.filtersTitle}
        selected={Boolean(media.filterParams)}
        onPress={openFilters}
      />
      {!isVideoWork(work) && <ToolButton icon="crop" label={strings.seCrop} onPress={() => onOpen('crop')} />}
      <ToolButton icon="at-sign" label={seMention} onPress={() => onOpen('mention')} />
      <ToolButton icon="edit-2" label={strings.drawTitle} onPress={onDraw} />
      <ToolButton icon="download" label={strings.seDownload} onPress={onDownload} />
      <ToolButton icon="more-horizontal" label={common.more} onPress={() => onOpen('more')} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { width: 60, flexGrow: 0 },
  tools: { flexGrow: 1, justifyContent: 'center', gap: 4 },
});
