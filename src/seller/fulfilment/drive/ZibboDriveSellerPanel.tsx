/*
 * Shows a store how the courier delivery of an order stands, with the parcel, the fee and the
 * steps still open to it. useDriveTracking supplies the tracking, and DriveActions writes newer
 * tracking back into it or asks for a reload, so text and buttons follow one source. The
 * delivery's status also goes up to the parent through onStatus. Without tracking for the seller's
 * role the panel draws nothing but still reports undefined.
 */
import { compact } from 'es-toolkit';
import { useEffect, useEffectEvent } from 'react';

import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { DriveDelivery, DriveJob } from '@/market/delivery/DriveDelivery';
import { useZibboDriveEnabled } from '@/market/delivery/driveSwitch';
import { sizeText, weightText } from '@/market/delivery/parcelTexts';
import { useDriveTracking } from '@/market/delivery/useDriveTracking';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { sb } from '@/seller/kit/sb';
import { driveSettingsStrings } from '@/seller/stores/drive/driveSettingsStrings';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { DriveActions } from './DriveActions';
import { drivePanelStrings } from './drivePanelStrings';

interface Props {
  orderId: string;
  /** The order is, also after its courier was given up. */
  isCancelled?: boolean;
  /** Hears of each new status, and of none when no courier brings the order. */
  onStatus: (status: string | undefined) => void;
}

/** The store's side of a courier delivery. Draws nothing for any other order. */
export function ZibboDriveSellerPanel({ orderId, isCancelled, onStatus }: Props) {
  const isOn = useZibboDriveEnabled();
  const drive = useDriveTracking(orderId, 'seller', isOn);
  // Tracking with another role is treated as none, so neither its status nor its buttons reach the
  // store.
  const tracking = drive.tracking?.role === 'SELLER' ? drive.tracking : undefined;
  const status = tracking?.delivery.status || undefined;

  // The effect event calls the latest onStatus without making it a dependency. A parent that
  // passes a new function on each render is therefore not told the same status again.
  const report = useEffectEvent(onStatus);
  useEffect(() => report(status), [status]);

  if (!tracking) return null;
  const { delivery, job } = tracking;
  // A cancelled order overrides the courier's status. With FALLBACK underneath, the store would
  // otherwise still be asked to ship. The parent keeps hearing the delivery's own status, since
  // that is taken before this line.
  const shown = isCancelled ? 'CANCELLED' : delivery.status;
  return (
    <View style={[sb.card, styles.card]}>
      <Head isTest={delivery.isTest} />
      <Status status={shown} job={job} />
      <Parcel delivery={delivery} />
      <DriveActions orderId={orderId} status={shown} onMoved={drive.setTracking} onFailed={drive.reload} />
    </View>
  );
}

function Head({ isTest }: { isTest: boolean }) {
  const { drive } = usePack(zibboDriveStrings);
  const { setTitle, setTestShop } = usePack(driveSettingsStrings);
  return (
    <View style={[sb.row, styles.head]}>
      <View style={sb.iconBtn}>
        <Icon name="zap" size={20} color={P.onYellow} />
      </View>
      <View style={styles.texts}>
        <Text style={sb.eyebrow}>{drive}</Text>
        <Text role="heading" style={sb.title}>
          {setTitle}
        </Text>
      </View>
      {isTest && <Tag label={setTestShop} tone="accent" />}
    </View>
  );
}

/**
 * A status without an entry here gets the truck.
 */
const ICONS: Readonly<Record<string, IconName>> = {
  DELIVERED: 'check-circle',
  NO_DRIVER: 'alert-triangle',
  CANCELLED: 'alert-triangle',
  FALLBACK: 'package',
};

function Status({ status, job }: { status: string; job?: DriveJob }) {
  const strings = usePack(drivePanelStrings);
  const drive = usePack(zibboDriveStrings);
  // Before a courier is assigned there is no driver, and both parts fall back to empty texts.
  const { firstName = '', vehicle = '' } = job?.driver ?? {};
  const courier = dotted(firstName, lookUp(drive, `v_${vehicle}`));
  // compact drops an empty courier, so the line reads "assigned" alone, without a dangling colon;
  // with a name the two are joined by ": ".
  const texts = new Map([
    ['AWAITING_READY', strings.sReadyHint],
    ['SEARCHING', strings.sSearching],
    ['DRIVER_ASSIGNED', compact([strings.sAssigned, courier]).join(': ')],
    ['PICKED_UP', compact([strings.sPickedUp, courier]).join(': ')],
    ['DELIVERED', strings.sDelivered],
    ['NO_DRIVER', strings.sNoDriver],
    ['FALLBACK', strings.sFallback],
    ['CANCELLED', strings.sCancelled],
  ]);
  // These two statuses turn the icon red; the text keeps its colour.
  const isTrouble = status === 'NO_DRIVER' || status === 'CANCELLED';
  return (
    <View style={[sb.row, styles.status]}>
      <Icon name={ICONS[status] ?? 'truck'} size={18} color={isTrouble ? P.redText : P.ink} />
      <Text aria-live="polite" style={[sb.body, styles.texts]}>
        {texts.get(status) ?? status}
      </Text>
    </View>
  );
}

/**
 * Size and weight share a line that appears when either is known, so a weight of 0 still shows it.
 * Items are joined as in "2 × Lamp · 1 × Mug". For a test delivery a note takes the place of the
 * fee.
 */
function Parcel({ delivery }: { delivery: DriveDelivery }) {
  const { packageSize, weightKg, items, isTest, feeEur } = delivery;
  const strings = usePack(drivePanelStrings);
  const drive = usePack(zibboDriveStrings);
  const language = useLanguage();
  return (
    <View>
      {(packageSize || weightKg !== undefined) && (
        <Text style={sb.meta}>
          {fill(strings.sPackage, {
            size: sizeText(drive, packageSize),
            weight: weightText(drive, weightKg),
          })}
        </Text>
      )}
      {items.length > 0 && (
        <Text style={sb.meta}>{items.map(({ qty, name }) => `${qty} × ${name}`).join(' · ')}</Text>
      )}
      <Text style={sb.meta}>{isTest ? strings.sTest : `${drive.fee}: ${formatEur(feeEur, language)}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { gap: 12 },
  texts: { flex: 1 },
  status: { gap: 10 },
});
