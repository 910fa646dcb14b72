/*
 * Draws a yellow pill with the name of the courier service and, if asked, the status of the
 * order's delivery. It fetches nothing: the caller passes the brief that it already has.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { ZibboDriveBrief } from './DriveDelivery';
import { zibboDriveStrings } from './zibboDriveStrings';

interface Props {
  brief: ZibboDriveBrief;
  showStatus?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Marks an order that a courier delivers the same day. */
export function ZibboDriveBadge({ brief: { status }, showStatus, style }: Props) {
  const strings = usePack(zibboDriveStrings);
  // The status ASSIGNED is looked up as `st_ASSIGNED`. One without a translation appears as the
  // server wrote it, and an empty one leaves just the service's name.
  const statusText = showStatus && status ? (lookUp(strings, `st_${status}`) ?? status) : undefined;
  return (
    <View style={[styles.pill, style]}>
      <Icon name="zap" size={12} color={P.onYellow} />
      <Text numberOfLines={1} style={styles.text}>
        {statusText ? `${strings.drive} · ${statusText}` : strings.drive}
      </Text>
    </View>
  );
}

/**
 * `alignSelf` keeps the pill as wide as its content in a column, and `flexShrink` lets a long
 * status be cut to the one line.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  text: { flexShrink: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 11, color: P.onYellow },
});
