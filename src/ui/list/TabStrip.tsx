/*
 * Draws a row of tabs and holds no state: a press reports the tab's key, and the underline moves
 * once the caller hands that key back as `selected`. The selected tab differs from the others in
 * its colour and underline.
 */
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { CountBadge } from '@/ui/marks/CountBadge';
import { Pressable, ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export interface Tab<Key extends string> {
  /**
   * Must differ from tab to tab: it is the React key too, and two tabs with the selected key would
   * both be underlined.
   */
  key: Key;
  label: string;
  /** Drawn in place of the label, which then names the tab to screen readers. */
  icon?: IconSource;
  /**
   * Left out, it counts as 0. With any other number the label is also given as `aria-label`.
   */
  badge?: number;
}

interface TabStripProps<Key extends string> {
  tabs: readonly Tab<Key>[];
  selected: Key;
  /**
   * Also called for the tab that is already selected, so a caller that minds must compare the
   * keys.
   */
  onSelect: (key: Key) => void;
}

/** Underlined tabs that share the width, and scroll when they do not fit. */
export function TabStrip<Key extends string>({ tabs, selected, onSelect }: TabStripProps<Key>) {
  return (
    <View style={styles.strip}>
      <ScrollView horizontal contentContainerStyle={styles.content}>
        <View role="tablist" style={styles.tabs}>
          {tabs.map(({ key, label, icon, badge = 0 }) => {
            const isSelected = key === selected;
            const color = isSelected ? P.ink : P.mute;
            return (
              <Pressable
                key={key}
                role="tab"
                aria-selected={isSelected}
                aria-label={icon || badge ? label : undefined}
                spoken={badge}
                onPress={() => onSelect(key)}
                style={styles.tab}
              >
                {icon ? (
                  <Icon {...toGlyph(icon)} color={color} />
                ) : (
                  <Text style={[styles.label, { color }]}>{label}</Text>
                )}
                <CountBadge count={badge} />
                {isSelected && <View style={styles.underline} />}
              </Pressable>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * `flexGrow` on the content, the tabs and each tab hands the spare width down; without one of them
 * the tabs would bunch up at the start. The underline takes no room, and its 14 at either end
 * match the tab's padding: under a tab 100 wide it is 72 long.
 */
const styles = StyleSheet.create({
  strip: { borderBottomWidth: 1, borderBottomColor: P.line },
  content: { flexGrow: 1 },
  tabs: { flexGrow: 1, flexDirection: 'row' },
  tab: {
    flexGrow: 1,
    minHeight: 46,
    paddingHorizontal: 14,
    gap: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontSize: 14, fontFamily: fonts.PoppinsSemiBold },
  underline: {
    position: 'absolute',
    bottom: 0,
    start: 14,
    end: 14,
    height: 3,
    borderRadius: 2,
    backgroundColor: P.red,
  },
});
