import { xor } from 'es-toolkit';
import { useState } from 'react';

import { useAppSelector } from '@/core/store/useAppSelector';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';

interface Props {
  isVisible: boolean;
  /** The names of the countries marked so far. */
  selctedData: string[];
  onPressSubmit: (names: string[]) => void;
  onPressCancle: () => void;
}

/** @provisional Marks countries. It has no search yet. */
export function SelcteLocationModal({ isVisible, selctedData, onPressSubmit, onPressCancle }: Props) {
  const strings = useStrings();
  const countries = useAppSelector(({ appReducer }) => appReducer.countryList);
  const [toggled, setToggled] = useState<string[]>([]);
  const marked = xor(selctedData, toggled);

  function save() {
    setToggled([]);
    onPressSubmit(marked);
  }

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      onHidden={() => setToggled([])}
      title={strings.Country}
      height="70%"
      footer={<BrandButton title={strings.save} onPress={save} />}
    >
      {countries.map(({ name }) => (
        <Checkbox
          key={name}
          label={name}
          checked={marked.includes(name)}
          onChange={() => setToggled(xor(toggled, [name]))}
        />
      ))}
    </Sheet>
  );
}
