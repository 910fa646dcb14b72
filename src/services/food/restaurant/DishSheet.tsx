/*
 * Lets the buyer set a quantity and a kitchen note for one dish, then hands both to onAdd.
 * Quantity and note live in this component until then, and the button shows the price for the
 * current quantity. A typed note is treated as work that could be lost: it is registered under the
 * dish, blocks closing by a tap on the backdrop and is weighed before any other close.
 */
import { useState } from 'react';

import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useAtStake } from '@/lib/useAtStake';
import { losesWork } from '@/lib/useTyped';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { MAX_NOTE, MAX_QTY } from '@/services/food/FoodCart';
import type { FoodMenuItem } from '@/services/food/Restaurant';
import { BigButton } from '@/ui/buttons/BigButton';
import { UIImage } from '@/ui/images/UIImage';
import { BrandField } from '@/ui/inputs/BrandField';
import { Stepper } from '@/ui/inputs/Stepper';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { leaveWork } from '@/ui/screen/leaveForm';
import { Typography } from '@/ui/text/Typography';

interface Props {
  dish: FoodMenuItem;
  visible: boolean;
  onClose: () => void;
  /**
   * Gets a quantity from 1 to MAX_QTY and the note as typed, which may be empty. The sheet does
   * not close itself after this call, so the parent has to hide it.
   */
  onAdd: (dish: FoodMenuItem, qty: number, note: string) => void;
}

/** How many, and what the kitchen should know. Mount a new one for each opening. */
export function DishSheet({ dish, visible, onClose, onAdd }: Props) {
  const strings = usePack(corvEatStrings);
  const language = useLanguage();
  // The starting values apply only on mount. A sheet kept mounted for another dish would carry
  // over the earlier quantity and note.
  const [qty, setQty] = useState(1);
  const [note, setNote] = useState('');
  // useAtStake and losesWork have to get the same key, or the check on closing would look for a
  // different note. Only the note is registered, so a changed quantity alone does not count as
  // work.
  const what = ['dish', dish.productId];
  useAtStake(what, note);
  // The price covers the whole quantity: 2 of a dish at 8.50 put 17 on the button.
  const price = formatEur(dish.priceEur * qty, language);

  return (
    <Sheet
      visible={visible}
      onClose={() => leaveWork(losesWork(what), onClose)}
      closeOnBackdrop={!note}
      title={dish.name}
      footer={
        <BigButton
          title={fill(strings.addToCart, { n: qty, price })}
          onPress={() => onAdd(dish, qty, note)}
        />
      }
    >
      <View style={styles.column}>
        {dish.image && <UIImage source={{ uri: dish.image }} style={styles.picture} />}
        {dish.description ? <Typography color="mute">{dish.description}</Typography> : null}
        <BrandField
          placeholder={strings.kitchenNote}
          value={note}
          maxLength={MAX_NOTE}
          onChangeText={setNote}
        />
        <Stepper
          variant="outlined"
          value={qty}
          onChange={setQty}
          min={1}
          max={MAX_QTY}
          fewer={strings.fewer}
          more={strings.more}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14 },
  picture: { height: 180, borderRadius: 16 },
});
