/*
 * Shows a sheet of sort choices in three groups: the list's own, then publication and product.
 * Pressing a chip marks it and passes its code to that group's callback right away, so Save hands
 * over no choices and merely calls `onSaveFilter`. The marks live in this component alone and are
 * not read back from the caller.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';

import { sb } from './sb';
import { sellerListStrings } from './sellerListStrings';

export type OnSort = (code: string) => void;

interface SortGroup {
  title: string;
  onSort: OnSort;
  /**
   * `code` is what the callback receives, `label` what the chip shows.
   */
  options: { code: string; label: string }[];
}

export interface SortSheetProps {
  isVisible: boolean;
  /**
   * Called when the sheet closes, and by a reset too.
   */
  onPressCancle: () => void;
  onSortByPublicaton: OnSort;
  onSortByProduct: OnSort;
  onSaveFilter: () => void;
  /** Called once every group has been told "". */
  onReset: () => void;
}

/** Tells of each choice at once. The marks stay from one opening to the next, until "Reset". */
export function SortSheet({
  own,
  isVisible,
  onPressCancle,
  onSortByPublicaton,
  onSortByProduct,
  onSaveFilter,
  onReset,
}: SortSheetProps & {
  /** What only this list is sorted by. */
  own: SortGroup;
}) {
  const strings = useStrings();
  const sorts = usePack(sellerListStrings);
  // Maps a group's title to its chosen code, so titles must differ between groups; they serve as
  // React keys as well. A group with no entry has no chip marked.
  const [chosen, setChosen] = useState<Record<string, string>>({});
  // The codes are the server's, capitals included.
  const groups: SortGroup[] = [
    own,
    {
      title: sorts.byPublication,
      onSort: onSortByPublicaton,
      options: [
        { code: 'latestToOldest', label: sorts.latestToOldest },
        { code: 'OldestToLatest', label: sorts.oldestToLatest },
      ],
    },
    {
      title: sorts.byProduct,
      onSort: onSortByProduct,
      options: [
        { code: 'increasing', label: sorts.nameAZ },
        { code: 'decreasing', label: sorts.nameZA },
      ],
    },
  ];

  // With three groups this makes three `onSort('')` calls, then closes the sheet, and calls
  // `onReset` last.
  function reset() {
    setChosen({});
    groups.forEach(({ onSort }) => onSort(''));
    onPressCancle();
    onReset();
  }

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      title={strings.filterSort}
      leading={<TextButton title={strings.reset} onPress={reset} />}
      right={<BrandHeaderAction title={strings.save} onPress={onSaveFilter} />}
      contentStyle={styles.groups}
    >
      {groups.map(({ title, onSort, options }) => (
        <View key={title} role="group" aria-label={title} style={styles.group}>
          <Text style={sb.title}>{title}</Text>
          <View style={styles.chips}>
            {options.map(({ code, label }) => (
              <Chip
                key={code}
                label={label}
                selected={chosen[title] === code}
                onPress={() => {
                  // Copies the other groups' entries, so a choice by product leaves the one by
                  // publication marked. Within a group the new code replaces the old.
                  setChosen({ ...chosen, [title]: code });
                  // Runs on a second press of the same chip as well: pressing again does not
                  // unmark it.
                  onSort(code);
                }}
              />
            ))}
          </View>
        </View>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  groups: { gap: 18, paddingTop: 8, paddingBottom: 12 },
  group: { gap: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
