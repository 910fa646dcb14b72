/*
 * Renders the sheet of actions that concern the whole story rather than one layer. A video work
 * gets a caption where a photo work gets the background colours and the photo reset. The rows for
 * the original sound and for clearing everything appear only when the work has music or
 * decorations. Edits leave as partial changes through `onChange`, so the parent keeps the work and
 * nothing is stored here.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import {
  CENTRED,
  hasDecorations,
  isVideoWork,
  mutesOriginal,
  type StoryWork,
  toggleOriginalSound,
} from '@/social/stories/editor/StoryWork';
import { C, PAINT } from '@/social/stories/layers/canvas';
import { ColorRow } from '@/social/stories/stickers/text/textTools';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

const BACKGROUNDS = [C.ink, C.cream, C.red, C.yellow, '#1F6F54', '#1D3F8F', '#F7A8C4'];

interface Props {
  visible: boolean;
  onClose: () => void;
  work: StoryWork;
  onChange: (change: Partial<StoryWork>) => void;
}

/**
 * `sheet` collects the props not taken out here, `visible` and `onClose`, and passes them to
 * `Sheet`. A prop added to `Props` ends up there too unless it is named in this list.
 */
export function MoreMenu({ work, onChange, ...sheet }: Props) {
  const common = useStrings();
  const strings = usePack(storyEditorStrings);
  const { music } = work;

  // For one-off actions: changes the work, then closes the sheet. The colour row calls `onChange`
  // directly instead, so the sheet stays open while several colours are tried.
  function apply(change: Partial<StoryWork>) {
    onChange(change);
    sheet.onClose();
  }

  return (
    <Sheet {...sheet} title={common.more}>
      {isVideoWork(work) ? (
        <Typography variant="caption">{strings.seVideoNoZoom}</Typography>
      ) : (
        <>
          <Typography variant="eyebrow">{strings.seBackground}</Typography>
          <View style={styles.colors}>
            <ColorRow
              colors={BACKGROUNDS}
              value={work.background}
              onChange={(background) => onChange({ background })}
            />
          </View>
          <BrandSheetRow
            icon="maximize"
            label={strings.seResetPhoto}
            onPress={() => apply({ base: CENTRED })}
          />
        </>
      )}
      {music && (
        <BrandSheetRow
          icon="volume-x"
          label={mutesOriginal(music) ? strings.seUnmuteOriginal : strings.seMuteOriginal}
          onPress={() => apply({ music: toggleOriginalSound(music) })}
        />
      )}
      {hasDecorations(work) && (
        <BrandSheetRow
          icon="trash-2"
          label={strings.seRemoveAll}
          danger
          onPress={() => apply({ layers: [], strokes: [] })}
        />
      )}
      <Typography variant="caption" style={styles.hint}>
        {strings.seGestureHint}
      </Typography>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  // The dots are ringed in white, which a light sheet would hide.
  colors: { marginVertical: 8, borderRadius: 16, overflow: 'hidden', backgroundColor: PAINT.ink },
  hint: { marginTop: 12 },
});
