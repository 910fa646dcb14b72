/*
 * Shows the offered services as a row of picture tiles that scrolls sideways and reports the tile
 * pressed. It keeps no choice of its own: the parent passes value and must change it after
 * onChange for another tile to light up.
 */
import type { ServiceKey } from '@/navigation/chosenService';
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { ServiceIcon } from './ServiceIcon';

/**
 * Tiles show no text, so these names are what a screen reader says.
 */
const NAMES: Record<ServiceKey, string> = { zibbo: 'Zibbo', eat: 'CorvEat', x: 'CorvX', stays: 'Zwistay' };

interface Props {
  offered: readonly ServiceKey[];
  value: ServiceKey;
  /**
   * Also called when the chosen tile is pressed again.
   */
  onChange: (service: ServiceKey) => void;
}

/** One tile for the shop and for each service that is on. */
export function ServiceSwitcher({ offered, value, onChange }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      <View role="tablist" style={styles.tiles}>
        {offered.map((service) => (
          <Touchable
            key={service}
            role="tab"
            aria-label={NAMES[service]}
            aria-selected={service === value}
            onPress={() => onChange(service)}
            style={[styles.tile, service === value && styles.chosen]}
          >
            <ServiceIcon service={service} size={44} />
          </Touchable>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The strip must not grow, or it would take free height from the page. The chosen tile keeps a
 * transparent border, so its picture does not move.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  content: { paddingHorizontal: 16, paddingVertical: 8 },
  tiles: { flexDirection: 'row', gap: 10 },
  tile: {
    width: 74,
    height: 74,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 18,
    backgroundColor: P.surface,
  },
  chosen: { borderColor: 'transparent', backgroundColor: P.yellow },
});
