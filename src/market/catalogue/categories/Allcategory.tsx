/*
 * Shows the categories as tiles, three to a row, and opens the one that is pressed.
 * `useCategoryLoad` supplies the list, its state and the retry. An entry named "all", in any
 * casing, is dropped before the grid counts its rows, so a list of nothing else shows the empty
 * state.
 */
import { lookUp } from '@/i18n/lookUp';
import { useStrings } from '@/i18n/useStrings';
import { openCategory } from '@/market/catalogue/list/openCategory';
import { Grid } from '@/market/catalogue/rows/Grid';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { labelFit } from '@/ui/text/labelFit';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CategoryBadge } from './CategoryBadge';
import { useCategoryLoad } from './useCategories';

export function Allcategory() {
  const strings = useStrings();
  // Loading, failure and emptiness are told apart only in the grid's empty component, with loading
  // tested first. A failure while categories are at hand therefore leaves their tiles in place.
  // Keys join id and index, so a repeated id 7 at places 0 and 3 gives "7-0" and "7-3".
  const { categories, isLoading, hasFailed, reload } = useCategoryLoad();

  return (
    <BrandScreen eyebrow={strings.allCategoriesEyebrow} title={strings.allCategoriesTitle} scroll={false}>
      <Grid
        columns={3}
        data={categories.filter(({ name }) => name.toLowerCase() !== 'all')}
        ListEmptyComponent={
          isLoading ? (
            <LoadingState />
          ) : hasFailed ? (
            <ErrorState onRetry={reload} />
          ) : (
            <EmptyState title={strings.noDataFound} />
          )
        }
        keyExtractor={({ id }, index) => `${id}-${index}`}
        renderItem={(category) => {
          // Falls back to the name as sent where the strings have no entry for it. The badge gets
          // the untranslated name, since its picture is matched by name.
          const label = lookUp(strings, category.name) ?? category.name;
          return (
            <Touchable onPress={() => openCategory(category, { fromAllCategory: true })} style={styles.tile}>
              <CategoryBadge name={category.name} iconSize={22} />
              <Typography variant="strong" center {...labelFit(label)} style={styles.label}>
                {label}
              </Typography>
            </Touchable>
          );
        }}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    minHeight: 104,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  label: { fontSize: 11, lineHeight: 16, letterSpacing: 0.2, textTransform: 'uppercase' },
});
