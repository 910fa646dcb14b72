/*
 * Lists the trending categories under a dividing line, with a spinner while products load and a
 * short text when there are none. The three states exclude each other because the rows and the
 * empty text both wait for the loading flag to clear.
 */
import { useAppSelector } from '@/core/store/useAppSelector';
import { DynamicIcon } from '@/market/catalogue/categories/DynamicIcon';
import type { TrendingCategory } from '@/market/catalogue/Category';
import { openCategory } from '@/market/catalogue/list/openCategory';
import { useTrendingCategories } from '@/market/search/browseLists';
import { SearchSection } from '@/market/search/SearchSection';
import { productCountText, searchTexts } from '@/market/search/searchTexts';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  iconColor?: string;
  /**
   * Replaces the default of opening the category, and receives the whole category, not just its
   * id.
   */
  onCategoryPress?: (category: TrendingCategory) => void;
}

/**
 * Both defaults also apply when a parent passes undefined on, so a caller can forward its own
 * optional props unchecked.
 */
export function TrendingCategories({ iconColor = P.ink, onCategoryPress = openCategory }: Props) {
  const categories = useTrendingCategories();
  // Without this check the empty text would show during a first load, when the list has no entries
  // yet.
  const isLoading = useAppSelector((state) => state.productReducer.loader);

  return (
    <View style={styles.separated}>
      <SearchSection title={searchTexts.trendingTitle}>
        {isLoading && <ActivityIndicator color={iconColor} />}
        {!isLoading && categories.length === 0 && (
          <Typography color="mute">{searchTexts.trendingEmpty}</Typography>
        )}
        {!isLoading &&
          categories.map((category) => (
            <ListRow
              key={category.id}
              leading={<DynamicIcon title={category.name} size={20} color={iconColor} />}
              title={category.name}
              titleStyle={[styles.name, { color: iconColor }]}
              value={productCountText(category.productCount)}
              onPress={() => onCategoryPress(category)}
            />
          ))}
      </SearchSection>
    </View>
  );
}

const styles = StyleSheet.create({
  separated: { marginTop: 16, borderTopWidth: 1, borderTopColor: P.line },
  name: { textDecorationLine: 'underline' },
});
