/*
 * Shows a sideways strip of tabs: two fixed ones, for everything and for the sale, then one for
 * each category. What is selected comes in through props and a press is only reported, so the
 * parent decides what it does, including for a category that is already selected.
 */
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Category } from '@/market/catalogue/Category';
import { homeStrings } from '@/market/home/homeStrings';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { UnderlinedTab } from './UnderlinedTab';

interface Props {
  categories: readonly Category[];
  selectedId?: string;
  /** Which fixed chip is current while no category is: "bf" is the sale. */
  special?: 'all' | 'bf';
  onAll: () => void;
  onBlackFriday: () => void;
  onPress: (category: Category) => void;
}

export function ZibboCategoryChips({
  categories,
  selectedId,
  special = 'all',
  onAll,
  onBlackFriday,
  onPress,
}: Props) {
  const common = useStrings();
  const strings = usePack(homeStrings);
  // A chosen category switches both fixed chips off, so the two kinds are not lit together. With
  // selectedId '7' and special 'bf' current is undefined; once selectedId is undefined, the sale
  // chip lights.
  const current = selectedId === undefined ? special : undefined;

  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      <UnderlinedTab label={common.all} active={current === 'all'} onPress={onAll} />
      <UnderlinedTab promoted label={strings.blackFriday} active={current === 'bf'} onPress={onBlackFriday} />
      {categories.map((category) => (
        <UnderlinedTab
          key={category.id}
          label={lookUp(common, category.name) ?? category.name}
          active={category.id === selectedId}
          onPress={() => onPress(category)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: P.line },
  chips: { gap: 4, paddingHorizontal: 6 },
});
