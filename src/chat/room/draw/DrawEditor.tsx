/*
 * Shows a photo over the full screen to be drawn on and hands back a new picture with the strokes
 * in it. The photo's load event gives its ratio, which sizes the box, brings in the drawing
 * surface and enables Done. Pen and strokes are held here: `PenPicker` replaces the pen, and
 * `DrawSurface` reports each finished stroke. Saving passes the strokes to `exportImage`, and the
 * photo that was opened is only read.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BRAND } from '@/chat/core/BRAND';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { files } from '@/platform/files';
import { loadSkia } from '@/platform/skia';
import { IconButton } from '@/ui/buttons/IconButton';
import { ActivityIndicator, Modal, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { DrawSurface } from './DrawSurface';
import type { Drawing } from './exportImage';
import { PenPicker } from './PenPicker';
import { FIRST_PEN, type Stroke } from './Stroke';

const TOOLBAR_HEIGHT = 64;
/**
 * Has to equal the height of the band in `PenPicker`, which sets its own 120. If they differ, the
 * photo is sized for space that is not there, or leaves some unused.
 */
const PENS_HEIGHT = 120;

interface Props {
  uri: string;
  onCancel: () => void;
  onDone: (drawing: Drawing) => void;
}

/** Skia is large, and only saving needs it. */
async function saveDrawing(uri: string, strokes: readonly Stroke[]) {
  // Awaited before the import below, because `exportImage` pulls in the Skia module at its top.
  await loadSkia();
  return (await import('./exportImage')).exportImage(uri, strokes);
}

export function DrawEditor({ uri: path, onCancel, onDone }: Props) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const { top, bottom } = useSafeAreaInsets();
  const screen = useWindowDimensions();
  // Width divided by height, and undefined until the photo has loaded. Strokes are measured
  // against the photo's shown width, so nothing can be drawn before this is known.
  const [ratio, setRatio] = useState<number>();
  // Read only while `ratio` is missing, where it puts the message in place of the spinner.
  const [hasFailed, setFailed] = useState(false);
  const [pen, setPen] = useState(FIRST_PEN);
  // Oldest first, which is also the order they are painted in. Undo drops the last one, and a new
  // one is appended through an updater, so it builds on the latest list.
  const [strokes, setStrokes] = useState<Stroke[]>([]);

  const uri = files.toUri(path);
  const areaHeight = screen.height - top - TOOLBAR_HEIGHT - bottom - PENS_HEIGHT;
  // The box takes the photo's own ratio, so its corner is the photo's corner and touches need no
  // offset. With a screen 400 wide and 556 left in height, a ratio of 0.75 would allow 417, so the
  // width is 400 and the height 533. A ratio of 0.5 gives 278 by 556.
  const width = ratio ? Math.min(screen.width, areaHeight * ratio) : screen.width;
  // Done without a stroke counts as cancelling, which spares the photo a needless second encoding.
  // After a failed save the editor keeps its strokes, so the member can try again.
  const save = useSubmit(
    async () => (strokes.length === 0 ? onCancel() : onDone(await saveDrawing(uri, strokes))),
    () => toast.show(strings.chatDrawFailed),
  );

  return (
    <Modal animationType="fade" aria-label={strings.draw} onRequestClose={onCancel}>
      <View style={[styles.editor, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.toolbar}>
          <IconButton icon="x" label={common.close} color={P.white} onPress={onCancel} style={styles.close} />
          <IconButton
            icon="rotate-ccw"
            label={strings.undo}
            color={P.white}
            disabled={strokes.length === 0}
            onPress={() => setStrokes(strokes.slice(0, -1))}
          />
          <IconButton
            icon="check"
            label={common.Done}
            color={P.onYellow}
            disabled={!ratio}
            loading={save.busy}
            onPress={() => save.submit()}
            style={styles.done}
          />
        </View>
        <View style={styles.area}>
          <View style={{ width, height: ratio ? width / ratio : areaHeight }}>
            <Image
              source={{ uri }}
              accessibilityLabel={common.chatPhoto}
              contentFit="contain"
              onLoad={({ source }) => setRatio(source.width / source.height)}
              onError={() => setFailed(true)}
              style={StyleSheet.absoluteFill}
            />
            {ratio ? (
              <DrawSurface
                width={width}
                height={width / ratio}
                pen={pen}
                strokes={strokes}
                onStroke={(stroke) => setStrokes((drawn) => [...drawn, stroke])}
              />
            ) : null}
          </View>
          {!ratio && (
            <View style={styles.status}>
              {hasFailed ? (
                <Text style={styles.failure}>{strings.chatDrawOpenFailed}</Text>
              ) : (
                <ActivityIndicator aria-hidden size="large" color={P.white} />
              )}
            </View>
          )}
        </View>
        <PenPicker pen={pen} onChange={setPen} />
      </View>
    </Modal>
  );
}

/**
 * `status` is out of the flow, so the spinner or message lies over the middle of the empty photo
 * box instead of below it.
 */
const styles = StyleSheet.create({
  editor: { flex: 1, backgroundColor: P.black },
  toolbar: {
    height: TOOLBAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
  },
  close: { marginEnd: 'auto' },
  done: { backgroundColor: BRAND.yellow },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  status: { position: 'absolute' },
  failure: { fontSize: 15, color: P.white },
});
