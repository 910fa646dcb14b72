/*
 * Draws the small line of icon and text that tells how a cart line travels, with one variant for
 * the courier and one for a parcel carrier.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { cs } from '@/ui/checkout/cs';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { shippoStrings } from './shippoStrings';
import { zibboDriveStrings } from './zibboDriveStrings';

/** How a cart line travels. */
export function ItemNote({ icon, text }: { icon: IconName; text: string }) {
  return (
    <View style={styles.note}>
      <Icon name={icon} size={13} color={P.mute} />
      <Text style={cs.mute}>{text}</Text>
    </View>
  );
}

/**
 * `usePack` is a hook, so this has to be rendered as a component and not called as a plain
 * function.
 */
export function DriveItemNote() {
  return <ItemNote icon="zap" text={usePack(zibboDriveStrings).coItemDrive} />;
}

/**
 * Needs nothing of the option but its carrier, which fills the place in the text.
 */
export function ShippoItemNote({ option: { carrier } }: { option: { carrier: string } }) {
  return <ItemNote icon="package" text={fill(usePack(shippoStrings).coItem, { carrier })} />;
}

const styles = StyleSheet.create({ note: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
