/*
 * Offers two sources of music and, when `onRemove` is given, a row that takes the music away.
 * Picking a source only reports its name through `onOpen`, which leaves the change of sheets to
 * the parent, while removal closes this sheet itself.
 */
import { usePack } from '@/i18n/usePack';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';

interface Props {
  visible: boolean;
  onClose: () => void;
  onOpen: (picker: 'music' | 'spotify') => void;
  /** Given while the story has music. */
  onRemove?: () => void;
}

export function MusicChoice({ onOpen, onRemove, ...sheet }: Props) {
  const strings = usePack(storyEditorStrings);
  const { seMusic } = usePack(stickerStrings);

  // The row that runs this is rendered only when `onRemove` is given; the optional call satisfies
  // the type, which does not know that.
  function remove() {
    onRemove?.();
    sheet.onClose();
  }

  return (
    <BrandActionSheet
      {...sheet}
      eyebrow={seMusic}
      danger={
        onRemove && (
          <BrandSheetRow icon="x-circle" label={strings.seRemoveMusic} danger last onPress={remove} />
        )
      }
    >
      <BrandSheetRow
        icon="music"
        label={strings.seMusicLibrary}
        sub={strings.seMusicLibrarySub}
        onPress={() => onOpen('music')}
      />
      <BrandSheetRow
        icon="headphones"
        label="Spotify"
        sub={strings.seSpotifySub}
        last
        onPress={() => onOpen('spotify')}
      />
    </BrandActionSheet>
  );
}
