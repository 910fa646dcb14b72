import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { placeStrings } from '@/maps/places/placeStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';

import { LIVE_DURATIONS } from './startSharing';

const DEFAULT_SECONDS = 3600;

interface Props {
  visible: boolean;
  busy: boolean;
  onClose: () => void;
  onPick: (seconds: number) => void;
}

/** @provisional */
export function LiveDurationSheet({ visible, busy, onClose, onPick }: Props) {
  const { llvTitle } = useStrings();
  const strings = usePack(placeStrings);
  const [chosen, setChosen] = useState(DEFAULT_SECONDS);
  return (
    <Sheet
      visible={visible}
      title={llvTitle}
      onClose={busy ? undefined : onClose}
      onHidden={() => setChosen(DEFAULT_SECONDS)}
      footer={<BrandButton title={strings.llvShare} loading={busy} onPress={() => onPick(chosen)} />}
    >
      {LIVE_DURATIONS.map((seconds) => (
        <Checkbox
          key={seconds}
          radio
          label={strings[`llv${seconds}`]}
          checked={seconds === chosen}
          onChange={() => setChosen(seconds)}
        />
      ))}
    </Sheet>
  );
}
