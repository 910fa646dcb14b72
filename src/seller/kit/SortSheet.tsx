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
  options: { code: string; label: string }[];
}

/** The two groups that every such sheet has. The codes are the server's, capitals included. */
export function useCommonSorts(onSortByPublication: OnSort, onSortByProduct: OnSort): SortGroup[] {
  const strings = usePack(sellerListStrings);
  return [
    {
      title: strings.byPublication,
      onSort: onSortByPublication,
      options: [
        { code: 'latestToOldest', label: strings.latestToOldest },
        { code: 'OldestToLatest', label: strings.oldestToLatest },
      ],
    },
    {
      title: strings.byProduct,
      onSort: onSortByProduct,
      options: [
        { code: 'increasing', label: strings.nameAZ },
        { code: 'decreasing', label: strings.nameZA },
      ],
    },
  ];
}

interface Props {
  visible: boolean;
  onClose: () => void;
  groups: SortGroup[];
  onSave: () => void;
  /** Called once every group has been told "". */
  onReset: () => void;
}

/** Tells of each choice at once. The marks stay from one opening to the next, until "Reset". */
export function SortSheet({ visible, onClose, groups, onSave, onReset }: Props) {
  const strings = useStrings();
  const [chosen, setChosen] = useState<Record<string, string>>({});

  function reset() {
    setChosen({});
    groups.forEach(({ onSort }) => onSort(''));
    onClose();
    onReset();
  }

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={strings.filterSort}
      leading={<TextButton title={strings.reset} onPress={reset} />}
      right={<BrandHeaderAction title={strings.save} onPress={onSave} />}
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
                  setChosen({ ...chosen, [title]: code });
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
