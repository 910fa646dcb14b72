/*
 * Shows the picked country on a trigger and lists the options in a sheet. A pick updates the
 * trigger, is passed to the parent and closes the sheet.
 */
import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { FlashList } from '@/platform/FlashList';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { Option } from './Option';

interface Props<Item> {
  /**
   * Values must be unique once turned into strings, because the list uses them as row keys: 1 and
   * '1' would collide.
   */
  options: readonly Item[];
  onSelect: (option: Item) => void;
}

/** Picks a country from a sheet. The last pick is its own: callers cannot set it. */
export function CustomDropdown2<Item extends Option>({ options, onSelect }: Props<Item>) {
  const strings = useStrings();
  const sheet = useSheet();
  // Undefined until the first pick, when the trigger shows the muted "Country" text. The whole
  // option is kept, so the label stays even if `options` later changes.
  const [picked, setPicked] = useState<Item>();
  const isOpen = sheet.visible;

  function pick(option: Item) {
    setPicked(option);
    onSelect(option);
    sheet.close();
  }

  // The sheet's own scrolling is off because FlashList scrolls and recycles its rows itself. A tap
  // on the backdrop is set not to close the sheet.
  return (
    <>
      <Touchable aria-expanded={isOpen} onPress={isOpen ? sheet.close : sheet.open} style={styles.trigger}>
        <Typography color={picked ? 'ink' : 'mute'}>{picked?.label ?? strings.Country}</Typography>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={P.mute} />
      </Touchable>
      <Sheet {...sheet.props} title={strings.Country} scroll={false} closeOnBackdrop={false}>
        <FlashList
          data={options}
          keyExtractor={({ value }) => String(value)}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <ListRow title={item.label} onPress={() => pick(item)} />}
        />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  trigger: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  list: { paddingHorizontal: 20 },
});
