import { useState } from 'react';
import ColorPicker, { Panel3, Preview } from 'reanimated-color-picker';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';

import { variantStrings } from './variantStrings';

const WHITE = '#ffffff';
const THUMB_SIZE = 40;

interface Props {
  visible: boolean;
  /** Gets "#rrggbb", or nothing when the seller cancels or has picked none. */
  onClose: (color?: string) => void;
}

/** Picks a colour on a wheel. It opens again at the one picked last. */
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
        onChangeJS={keep}
        onCompleteJS={keep}
        style={styles.picker}
      >
        <Preview hideInitialColor />
        <Panel3 />
      </ColorPicker>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center' }, picker: { width: 280, gap: 18 } });
