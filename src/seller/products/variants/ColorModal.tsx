import { useState } from 'react';
import ColorPicker, { BrightnessSlider, Panel3, Preview, Swatches } from 'reanimated-color-picker';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { P } from '@/ui/theme/P';

import { variantStrings } from './variantStrings';

const WHITE = '#ffffff';
const THUMB_SIZE = 40;
/** What most things are sold in. The wheel alone has no dark ones. */
const SWATCHES = [
  '#000000',
  '#ffffff',
  '#808080',
  '#c0c0c0',
  '#1f2a44',
  '#1e88e5',
  '#2e7d32',
  '#6b7b3a',
  '#6d4c41',
  '#d7c4a3',
  '#7a1f2b',
  '#e53935',
  '#fb8c00',
  '#fdd835',
  '#ec407a',
  '#8e24aa',
];

interface Props {
  visible: boolean;
  /** Gets "#rrggbb", or nothing when the seller cancels or has picked none. */
  onClose: (color?: string) => void;
}

/** Picks a colour on a wheel, how light it is below that, or a common one at once. It opens again at the one picked last. */
export function ColorModal({ visible, onClose }: Props) {
  const { cancel, save } = useStrings();
  const { colorTitle } = usePack(variantStrings);
  const [picked, setPicked] = useState<string>();
  const keep = ({ hex }: { hex: string }) => setPicked(hex.slice(0, WHITE.length).toLowerCase());

  return (
    <Sheet
      visible={visible}
      onClose={() => onClose()}
      // A drag belongs to the wheel.
      closeOnDrag={false}
      leading={<TextButton title={cancel} onPress={() => onClose()} />}
      title={colorTitle}
      right={<BrandHeaderAction title={save} onPress={() => onClose(picked)} />}
      contentStyle={styles.content}
    >
      <ColorPicker
        value={picked ?? WHITE}
        thumbSize={THUMB_SIZE}
        sliderThickness={THUMB_SIZE}
        onChangeJS={keep}
        onCompleteJS={keep}
        style={styles.picker}
      >
        <Preview hideInitialColor />
        <Swatches colors={SWATCHES} style={styles.swatches} swatchStyle={styles.swatch} />
        <Panel3 />
        <BrightnessSlider adaptSpectrum />
      </ColorPicker>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  picker: { width: 280, gap: 18 },
  swatches: { gap: 8, justifyContent: 'flex-start' },
  swatch: {
    width: 28,
    height: 28,
    margin: 0,
    marginHorizontal: 0,
    marginBottom: 0,
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 14,
  },
});
