/*
 * Shows a photo with a movable crop frame and hands back a cropped file along with a record of
 * what was done. The picture's size is loaded first, and until it is known there is neither a Done
 * button nor a frame. `CropWindow` and the shape chips write to one shared `frame` in fractions of
 * the picture, which becomes pixels only when Done is pressed. A turn replaces the file itself, so
 * later turns and the crop start from the turned copy.
 */
import { useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { editorStrings } from '@/media/editor/editorStrings';
import { Stage } from '@/media/editor/Stage';
import { type ImageFile, type Size, compression } from '@/platform/compression';
import { files } from '@/platform/files';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { UIImage } from '@/ui/images/UIImage';
import { ChipRow } from '@/ui/list/ChipRow';
import { Modal } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { toast } from '@/ui/toast';

import { type Crop, WHOLE_PICTURE, frameOfShape, toPixels } from './cropFrame';
import { CropWindow } from './CropWindow';

/**
 * Width divided by height; the keys are also the labels of the chips. On a 400 by 300 picture, 4:5
 * gives a frame from 0.2 to 0.8 across and the full height, so 240 by 300 pixels.
 */
const SHAPES = { '1:1': 1, '4:5': 4 / 5, '9:16': 9 / 16, '16:9': 16 / 9 };

interface Props {
  uri: string;
  /** The limit of the result's long side, in pixels. */
  maxSide?: number;
  onCropped: (picture: ImageFile, crop: Crop) => void;
  /** Also called after `onCropped`. */
  onClose: () => void;
}

/** Crops a photo free-form into a new file. It is open while it is mounted. */
export function CropModal({ uri: given, maxSide, onCropped, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(editorStrings);
  // A turn makes a new file, so the frame always lies on the picture as it is shown.
  const [uri, setUri] = useState(given);
  const [turns, setTurns] = useState(0);
  // The key holds the file, so a turned copy is measured anew.
  const pixels = useLoad(['picture-size', uri], () => compression.imageSize(uri));
  const size = pixels.data;
  const frame = useSharedValue(WHOLE_PICTURE);
  const isOpen = useIsMounted();

  const crop = useSubmit(
    async (turned: Size) => {
      // Read once before the wait, because the frame can still be dragged while the file is
      // written and `onCropped` must report the one that was used.
      const chosen = frame.get();
      // A square frame on 400 by 300 runs from 0.125 to 0.875 across, which `toPixels` makes x 50
      // and width 300.
      const cropped = await compression.compressImage(uri, {
        crop: toPixels(chosen, turned),
        maxWidth: maxSide,
        maxHeight: maxSide,
        quality: 1,
      });
      // Closing calls the crop off.
      if (!isOpen()) return;
      onCropped(cropped, { turns, turned, frame: chosen });
      onClose();
    },
    () => toast.show(strings.cropFailed),
  );

  const turn = useSubmit(
    async () => {
      const turned = await compression.turnImage(uri);
      // The old fractions would mark another part of the turned picture, so the frame starts over.
      frame.set(WHOLE_PICTURE);
      setUri(turned.uri);
      setTurns((count) => count + 1);
    },
    () => toast.show(strings.cropFailed),
  );

  return (
    <Modal animationType="fade" accessibilityLabel={strings.crop} onRequestClose={onClose}>
      <DarkScreen
        title={strings.crop}
        onClose={onClose}
        right={
          size && (
            <BrandButton
              small
              title={common.Done}
              loading={crop.busy}
              disabled={turn.busy}
              onPress={() => crop.submit(size)}
            />
          )
        }
      >
        <Stage picture={size} margin={24} onRetry={pixels.error ? () => void pixels.reload() : undefined}>
          {(shown) => (
            <>
              <UIImage source={{ uri: files.toUri(uri) }} style={shown} />
              <CropWindow frame={frame} {...shown} />
            </>
          )}
        </Stage>
        <ChipRow>
          <MediaChip icon="rotate-cw" label={strings.turn} disabled={turn.busy} onPress={turn.submit} />
          <MediaChip label={strings.cropFull} onPress={() => frame.set(WHOLE_PICTURE)} />
          {Object.entries(SHAPES).map(([label, ratio]) => (
            <MediaChip
              key={label}
              label={label}
              onPress={() => size && frame.set(frameOfShape(size, ratio))}
            />
          ))}
        </ChipRow>
      </DarkScreen>
    </Modal>
  );
}
