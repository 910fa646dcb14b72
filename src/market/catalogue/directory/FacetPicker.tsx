/*
 * Draws a chip that names the current choice and opens a sheet with a row for each facet, led by a
 * row that clears the choice. The choice itself stays with the parent: a tap on a row hands the
 * facet, or undefined, to `onChoose` and closes the sheet. The chip shows the new label once the
 * parent passes it back as `chosen`.
 */
import { Chip } from '@/ui/buttons/Chip';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import type { Facet } from './fetchStoreDirectory';

interface Props {
  title: string;
  /** The option that clears the choice. */
  allLabel: string;
  facets: Facet[];
  chosen: Facet | undefined;
  labelOf: (facet: Facet) => string;
  onChoose: (facet: Facet | undefined) => void;
}

export function FacetPicker({ title, allLabel, facets, chosen, labelOf, onChoose }: Props) {
  const sheet = useSheet();

  function choose(facet: Facet | undefined) {
    onChoose(facet);
    sheet.close();
  }

  return (
    <>
      <Chip
        label={chosen ? labelOf(chosen) : allLabel}
        trailingIcon="chevron-down"
        selected={chosen !== undefined}
        onPress={sheet.open}
        style={styles.button}
      />
      <Sheet {...sheet.props} title={title} style={styles.sheet}>
        {[undefined, ...facets].map((facet) => {
          // Compared by id, so a choice stays marked when `facets` is replaced by new records.
          // With nothing chosen both sides are undefined, which marks the clearing row.
          const isOn = facet?.id === chosen?.id;
          return (
            <ListRow
              key={facet?.id ?? 'all'}
              title={facet ? `${labelOf(facet)} (${facet.count})` : allLabel}
              selected={isOn}
              titleStyle={isOn && styles.on}
              trailing={isOn && <Icon name="check" size={18} color={P.accent} />}
              onPress={() => choose(facet)}
            />
          );
        })}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexGrow: 1, flexShrink: 1 },
  sheet: { maxHeight: 520 },
  on: { color: P.accent },
});
