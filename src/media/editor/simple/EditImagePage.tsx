/*
 * Lets the user filter, adjust, crop and caption one photo, and hands the result to the caller as
 * a PNG data address. The address of the current photo drives the loading of a preview, and a crop
 * simply replaces that address while the filter, adjustments and text stay. Filter and adjustments
 * are merged into one colour matrix, used both by the canvas on screen and by the export, so the
 * two agree. The text is a native view above the canvas, so the export captures it as an overlay
 * and draws it over the coloured picture.
 */
import { Canvas, ColorMatrix, Image, Skia, type SkImage } from '@shopify/react-native-skia';
import { useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { CropModal } from '@/media/editor/crop/CropModal';
import { editorStrings } from '@/media/editor/editorStrings';
import { AddTextModal, type StyledText } from '@/media/editor/overlays/AddTextModal';
import { captureOverlay } from '@/media/editor/render/captureOverlay';
import { decodePreview, drawStretched, drawToBase64, sizeOfPicture } from '@/media/editor/render/pictures';
import { Stage } from '@/media/editor/Stage';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ToolButton } from '@/ui/buttons/ToolButton';
import { withScreenErrorBoundary } from '@/ui/errors/withScreenErrorBoundary';
import { useWayOut } from '@/ui/inUse/useWayOut';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { decorativeFonts, useDecorativeFonts } from '@/ui/theme/decorativeFonts';
import { toast } from '@/ui/toast';

import { AdjustmentControls } from './AdjustmentControls';
import { FilterList } from './FilterList';
import { IMAGE_FILTERS, type ImageFilter } from './IMAGE_FILTERS';
import { NO_ADJUSTMENTS, imageMatrix } from './imageAdjustments';
import { MovableText, onWhiteBox } from './MovableText';

/**
 * Limits the export as well as the screen, because the export draws the loaded preview and not the
 * original file.
 */
const MAX_SIDE_PX = 1440;
const CROP_SIDE_PX = 1080;
const NO_TEXT: StyledText = { text: '', font: decorativeFonts.Pacifico, color: '#F50057', bg: false };

/**
 * The colour matrix sits on the paint of the picture alone. The overlay is drawn without that
 * paint, so the text keeps the colour that the user chose.
 */
function toDataAddress(picture: SkImage, matrix: number[], overlay?: SkImage): string {
  const size = sizeOfPicture(picture);
  const paint = Skia.Paint();
  paint.setColorFilter(Skia.ColorFilter.MakeMatrix(matrix));
  const png = drawToBase64(size, { type: 'png', quality: 100 }, (canvas) => {
    drawStretched(canvas, picture, size, paint);
    if (overlay) drawStretched(canvas, overlay, size);
  });
  return `data:image/png;base64,${png}`;
}

/** The simple photo editor: one colour filter, five adjustments, a crop and one text. */
function SimpleEditor() {
  const common = useStrings();
  const strings = usePack(editorStrings);
  const params = useRouteParams(screens.editImagePage);
  const hasFonts = useDecorativeFonts();
  // The capture takes this view, which holds nothing but the text; the canvas lies beside it and
  // is not part of the overlay.
  const textLayer = useRef<ViewInstance>(null);
  // The route gives only the first value. The original stays in `params.uri`, which `isChanged`
  // compares against.
  const [uri, setUri] = useState(params.uri);
  const [panel, setPanel] = useState<'filters' | 'adjust'>('filters');
  const [filter, setFilter] = useState<ImageFilter>(IMAGE_FILTERS[0]);
  const [adjustments, setAdjustments] = useState(NO_ADJUSTMENTS);
  const [caption, setCaption] = useState(NO_TEXT);
  const writer = useSheet();
  const cropper = useSheet();
  // The address is part of the key, so a crop loads a new preview.
  const loaded = useLoad(['simple-editor', uri], () => decodePreview(uri, MAX_SIDE_PX));
  const picture = loaded.data;
  // Without the old picture meanwhile, the text would lose its place.
  const shown = useLastPresent(picture);
  const matrix = imageMatrix(filter.matrix, adjustments);

  const done = useSubmit(
    async () => {
      // Uses `picture` and not `shown`: while a cropped photo is loading, `shown` is still the one
      // from before the crop, and exporting it would lose the crop.
      if (!picture) return false;
      // Captured at the size of the picture, not of the stage, so that it covers the picture
      // exactly when drawn over it. Without text there is nothing to capture.
      const overlay = caption.text
        ? await captureOverlay(textLayer.current, sizeOfPicture(picture))
        : undefined;
      return toDataAddress(picture, matrix, overlay);
    },
    {
      isStep: true,
      onError: () => toast.show(strings.filterError),
      onDone(edited) {
        // The caller has the result before the screen goes away. Without `onSave` the edit is
        // dropped.
        params.onSave?.(edited);
        goBack();
      },
    },
  );

  // Compares by identity with the starting objects. Choosing the first filter again counts as
  // unchanged, since the list hands back the same entry. A slider moved away and back to neutral
  // still counts as changed, since each move made a new object.
  const isChanged =
    uri !== params.uri ||
    filter !== IMAGE_FILTERS[0] ||
    adjustments !== NO_ADJUSTMENTS ||
    caption !== NO_TEXT;
  const close = useWayOut({ isChanged, isUnderWay: done.busy });

  // The dialog hands over the complete text with its style, which replaces the old one. The text's
  // place is not part of it: `MovableText` holds that itself, and loses it if the text becomes
  // empty and the view is unmounted.
  function setText(text: StyledText) {
    setCaption(text);
    writer.close();
  }

  return (
    <DarkScreen
      sending={done}
      title={strings.title}
      onClose={close}
      right={<BrandButton small title={common.Done} loading={done.busy} onPress={() => done.submit()} />}
    >
      <Stage
        picture={shown && sizeOfPicture(shown)}
        onRetry={loaded.error ? () => void loaded.reload() : undefined}
      >
        {(size) => (
          <>
            <Canvas style={size}>
              <Image image={shown ?? null} fit="cover" {...size}>
                <ColorMatrix matrix={matrix} />
              </Image>
            </Canvas>
            <View ref={textLayer} collapsable={false} style={StyleSheet.absoluteFill}>
              {caption.text ? <MovableText {...caption} size={size} onPress={writer.open} /> : null}
            </View>
          </>
        )}
      </Stage>
      <View style={styles.panel}>
        {panel === 'filters' ? (
          <FilterList selected={filter} onSelect={setFilter} />
        ) : (
          <AdjustmentControls values={adjustments} onChange={setAdjustments} />
        )}
      </View>
      <View style={styles.tools}>
        <ToolButton
          icon="aperture"
          label={strings.filters}
          selected={panel === 'filters'}
          onPress={() => setPanel('filters')}
        />
        <ToolButton
          icon="sliders"
          label={strings.adjust}
          selected={panel === 'adjust'}
          onPress={() => setPanel('adjust')}
        />
        <ToolButton icon="type" label={strings.text} onPress={writer.open} />
        <ToolButton icon="crop" label={strings.crop} onPress={cropper.open} />
      </View>
      {writer.visible && hasFonts && (
        <AddTextModal initial={caption} boxed={onWhiteBox} onDone={setText} onClose={writer.close} />
      )}
      {cropper.visible && (
        <CropModal
          uri={uri}
          maxSide={CROP_SIDE_PX}
          onCropped={(cropped) => setUri(cropped.uri)}
          onClose={cropper.close}
        />
      )}
    </DarkScreen>
  );
}

export const EditImagePage = withScreenErrorBoundary(SimpleEditor, 'EditImagePage');

const styles = StyleSheet.create({
  panel: { height: 124, justifyContent: 'flex-end' },
  tools: { flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: 8 },
});
