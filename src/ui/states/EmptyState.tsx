/*
 * Centres an icon or a large sign over a title, with an optional explanation and button beneath.
 * It keeps no state of its own: `ErrorState` and `NoResults` are this same layout with their own
 * icon and words.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { color, type } from '@/ui/theme/brandTokens';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  subtitle?: string;
  /** Drawn in place of the infinity sign. */
  icon?: IconSource;
  /** What the member can do about it. */
  action?: { label: string; onPress: () => void; staysOpen?: boolean };
  /**
   * Comes after the block's own style, so a caller can override the padding of 60 above and below.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * `ErrorState` passes its own, which lets a test tell a failure from an empty list.
   */
  testID?: string;
}

/**
 * The button calls `action.onPress` without the press event. `ErrorState` puts a caller's
 * `onRetry` there, which might otherwise take the event for an argument of its own.
 */
export function EmptyState({ title, subtitle, icon, action, style, testID = 'empty-state' }: Props) {
  return (
    <View testID={testID} style={[styles.state, style]}>
      {icon ? (
        <View style={styles.disc}>
          <Icon {...toGlyph(icon)} size={32} color={P.accent} />
        </View>
      ) : (
        <AntonText aria-hidden size={120} style={styles.sign}>
          ∞
        </AntonText>
      )}
      <AntonText role="heading" size={24} style={styles.title}>
        {title}
      </AntonText>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      {action && (
        <BrandButton
          title={action.label}
          variant="secondary"
          staysOpen={action.staysOpen}
          onPress={() => action.onPress()}
          style={styles.action}
        />
      )}
    </View>
  );
}

/**
 * `flexGrow` fills a taller parent, so that the content sits in its middle, and still lets the
 * block grow past a small one inside a scroll view.
 */
const styles = StyleSheet.create({
  state: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 40,
    paddingVertical: 60,
  },
  disc: {
    width: 80,
    height: 80,
    marginBottom: 18,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  sign: { marginBottom: -16, opacity: 0.12 },
  title: { marginBottom: 8, letterSpacing: 0.4, textAlign: 'center', textTransform: 'uppercase' },
  subtitle: { ...type.bodySm, color: color.inkMute, textAlign: 'center' },
  action: { minWidth: 160, marginTop: 22 },
});
