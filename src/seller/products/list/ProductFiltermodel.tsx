/*
 * Lets the seller sort the products by price, publication and name. A tap marks the chip here and
 * at once reports the code to the callback of its section, so the parent has the codes before
 * apply calls `onSaveFilter`. Closing takes nothing back, and the marks last for as long as the
 * component stays mounted.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';

import { ChoiceChips } from './ChoiceChips';
import { productListStrings } from './productListStrings';

/**
 * An empty string stands for a section that does not sort, and is also what the parent is told on
 * a reset.
 */
const NOTHING = { price: '', publication: '', product: '' };

interface Props {
  isVisible: boolean;
  onPressCancle: () => void;
  onSortByPrice: (code: string) => void;
  onSortByPublicaton: (code: string) => void;
  onSortByProduct: (code: string) => void;
  /**
   * Carries no codes; the parent uses those it was given tap by tap.
   */
  onSaveFilter: () => void;
}

/** The three ways to sort, which may be combined. The codes are the server's, spelling included. */
export function ProductFiltermodel({
  isVisible,
  onPressCancle,
  onSortByPrice,
  onSortByPublicaton,
  onSortByProduct,
  onSaveFilter,
}: Props) {
  const mainStrings = useStrings();
  const strings = usePack(productListStrings);
  const [chosen, setChosen] = useState(NOTHING);

  // Makes the tap handler for one section. A second tap on the same chip keeps it chosen and
  // reports it again, so only a reset clears a section.
  const choose = (key: keyof typeof NOTHING, report: (code: string) => void) => (code: string) => {
    // The spread keeps the other sections: 'lowerToHighest' for the price stays when 'increasing'
    // is then chosen for the name.
    setChosen({ ...chosen, [key]: code });
    report(code);
  };

  // Empties the marks and all three codes at the parent, then closes the sheet. `onSaveFilter` is
  // not called, so the parent learns of a reset from the empty codes alone.
  function reset() {
    setChosen(NOTHING);
    onSortByPrice('');
    onSortByPublicaton('');
    onSortByProduct('');
    onPressCancle();
  }

  return (
    <Sheet
      insistent
      visible={isVisible}
      onClose={onPressCancle}
      title={strings.sortBy}
      leading={<TextButton title={mainStrings.reset} onPress={reset} />}
      right={<BrandHeaderAction title={mainStrings.apply} onPress={onSaveFilter} />}
      contentStyle={styles.sections}
    >
      <ChoiceChips
        title={strings.Price}
        choices={[
          { label: strings.hightolwt, value: 'hightestToLower' },
          { label: strings.lwtohigh, value: 'lowerToHighest' },
        ]}
        chosen={chosen.price}
        onPress={choose('price', onSortByPrice)}
      />
      <ChoiceChips
        title={strings.Publication}
        choices={[
          { label: strings.ltsold, value: 'latestToOldest' },
          { label: strings.oldlts, value: 'OldestToLatest' },
        ]}
        chosen={chosen.publication}
        onPress={choose('publication', onSortByPublicaton)}
      />
      <ChoiceChips
        title={strings.Nametheproduct}
        choices={[
          { label: strings.IncreasingAZ, value: 'increasing' },
          { label: strings.DecreasingZA, value: 'decreasing' },
        ]}
        chosen={chosen.product}
        onPress={choose('product', onSortByProduct)}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ sections: { gap: 18, paddingTop: 8, paddingBottom: 12 } });
