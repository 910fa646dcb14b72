/*
 * Shows a courier's badge and status as a link to the page that follows the delivery. The row can
 * stand on a plain screen or inside a sheet, and the two differ in when the navigation happens.
 */
import { usePack } from '@/i18n/usePack';
import type { ZibboDriveBrief } from '@/market/delivery/DriveDelivery';
import { ZibboDriveBadge } from '@/market/delivery/ZibboDriveBadge';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  /**
   * Goes along as the page's parameter; the brief serves only the badge.
   */
  orderId: string;
  delivery: ZibboDriveBrief;
  /** Closes the sheet that it is in, and then opens the page. */
  leave?: (open: () => void) => void;
}

/** Leads to where the courier of an order is. */
export function DriveRow({ orderId, delivery, leave = (open) => open() }: Props) {
  const strings = usePack(zibboDriveStrings);
  // Handed to leave as a function and not called here, so that a sheet can close before the page
  // opens. Without a leave the default calls it at once.
  const open = () => navigate(screens.zibboDriveOrder, { orderId });
  return (
    <Touchable role="link" onPress={() => leave(open)} style={styles.row}>
      <ZibboDriveBadge showStatus brief={delivery} style={styles.badge} />
      <View style={styles.action}>
        <Text style={cs.name}>{strings.track}</Text>
        <Icon name="chevron-right" size={18} color={P.mute} />
      </View>
    </Touchable>
  );
}

/**
 * Where the badge and the track label do not fit side by side, the label wraps below it.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { flexShrink: 1, alignSelf: 'center' },
});
