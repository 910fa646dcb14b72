/*
 * Lets the seller choose what to advertise and passes the chosen ids on to the campaign settings.
 * The `type` in the route decides between products and stores, and with it the picker, the texts
 * and the name of the parameter handed on. Search text and choice are kept here, while the picker
 * shown only reports toggles.
 */
import { xor } from 'es-toolkit';
import { useState } from 'react';

import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { SearchInput } from '@/ui/list/SearchInput';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { toast } from '@/ui/toast';

import { ProductPicker } from './ProductPicker';
import { StorePicker } from './StorePicker';

/**
 * Both pickers take exactly these props, which lets the screen render either of them through one
 * variable.
 */
export interface PickerProps {
  search: string;
  chosen: string[];
  onToggle: (id: string) => void;
}

/** What a campaign is for: the seller's products, or their stores. */
export function SelectProduct() {
  const { save } = useStrings();
  const strings = usePack(campaignStrings);
  // 0 or no type at all means products, and 1 means stores.
  const isForStores = Boolean(useRouteParams(screens.selectProduct)?.type);
  const [search, setSearch] = useState('');
  // A toggle goes through `xor`, which adds an id that is absent and removes one that is present:
  // ["a"] with "b" gives ["a", "b"], and then with "a" gives ["b"].
  const [chosen, setChosen] = useState<string[]>([]);
  const Picker = isForStores ? StorePicker : ProductPicker;

  function goOn() {
    if (chosen.length === 0) return toast.show(isForStores ? strings.pickStore : strings.pickProduct);
    // Only one of the two lists is passed. The settings screen takes the other as empty.
    return navigate(
      screens.campaignSettings,
      isForStores ? { selectedStores: chosen } : { selectedProducts: chosen },
    );
  }

  return (
    <BrandScreen
      title={isForStores ? strings.selectStores : strings.selectProducts}
      scroll={false}
      right={<BrandHeaderAction title={save} onPress={goOn} />}
    >
      <SearchInput
        value={search}
        onChangeText={setSearch}
        placeholder={strings.searchTargets}
        style={{ marginHorizontal: 16, marginBottom: 8 }}
      />
      <Picker search={search} chosen={chosen} onToggle={(id) => setChosen((ids) => xor(ids, [id]))} />
    </BrandScreen>
  );
}
