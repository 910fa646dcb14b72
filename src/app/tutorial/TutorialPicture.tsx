/*
 * Draws the tutorial's artwork from a list of icon names: the first goes large in the middle, the
 * rest into small discs placed around the edge.
 */
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { t } from '@/ui/theme/t';

/**
 * Matched to the small icons by index, so there is room for three. `start` and `end` mirror the
 * picture in right-to-left layouts.
 */
const SATELLITE_PLACES = [
  { top: 4, end: -22 },
  { top: 70, start: -34 },
  { bottom: -4, end: 2 },
];

/** One large glyph with smaller ones around it. */
export function TutorialPicture({
  icons: [main, ...satellites],
}: {
  /**
   * The tuple type demands at least the main icon. Names after it serve as React keys and must
   * differ.
   */
  icons: readonly [IconName, ...IconName[]];
}) {
  return (
    <View style={[styles.disc, styles.orbit]}>
      <View style={[styles.disc, styles.main]}>
        <Icon name={main} size={64} color="#FFFFFF" />
      </View>
      {satellites.map((name, index) => (
        <View key={name} style={[styles.disc, styles.satellite, SATELLITE_PLACES[index]]}>
          <Icon name={name} size={24} color={t.brand.redDeep} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { borderRadius: 999, alignItems: 'center', justifyContent: 'center' },
  orbit: { width: 200, height: 200, backgroundColor: 'rgba(255,255,255,0.12)' },
  main: { width: 140, height: 140, backgroundColor: 'rgba(255,255,255,0.18)' },
  satellite: { position: 'absolute', width: 56, height: 56, backgroundColor: t.brand.yellowSoft },
});
