/*
 * Draws one card per store with two rows, the usual shipping and the courier. The choice itself
 * lives in `drive`: the rows read it with `isChosen` and change it with `setChosen`, so this
 * section holds no state of its own.
 */
import { formatEur } from '@/core/format/money/euros';
import { formatDistance } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { ChoiceRow } from '@/market/checkout/ChoiceRow';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, Text } from '@/ui/primitives';

import type { DriveOffer } from './DriveDelivery';
import { sizeText, weightText } from './parcelTexts';
import type { CheckoutDrive } from './useCheckoutDrive';
import { zibboDriveStrings } from './zibboDriveStrings';

/** For each store that a courier serves, the choice between it and the usual shipping. */
export function CheckoutDriveSection({ drive }: { drive: CheckoutDrive }) {
  // The hook has to run before the early return, so that each render calls the same hooks. With no
  // stores, the title goes too.
  const strings = usePack(zibboDriveStrings);
  if (drive.stores.length === 0) return null;
  return (
    <>
      <SectionTitle eyebrow={strings.coEyebrow} title={strings.drive} />
      {drive.stores.map((store) => (
        <StoreChoice key={store.storeId} store={store} drive={drive} />
      ))}
    </>
  );
}

function StoreChoice({ store, drive }: { store: DriveOffer; drive: CheckoutDrive }) {
  const { storeId, storeName, isTest, feeEur, distanceKm, packageSize, weightKg } = store;
  const strings = usePack(zibboDriveStrings);
  const language = useLanguage();
  // Both rows derive from this one boolean, so exactly one of them is checked.
  const isChosen = drive.isChosen(storeId);
  // Distance and size are both needed for the detail line. Distance is compared with undefined so
  // that 0 km still counts, while an empty size text does not. The weight may be missing and goes
  // to `weightText` as it is.
  const details =
    distanceKm !== undefined && packageSize
      ? fill(strings.coDetails, {
          distance: formatDistance(distanceKm, language),
          size: sizeText(strings, packageSize),
          weight: weightText(strings, weightKg),
        })
      : undefined;

  // A test store's row names no fee, because its deliveries are free. The rows set true or false
  // instead of toggling, so a second tap on the checked row changes nothing.
  return (
    <FramedCard style={styles.card}>
      <Text numberOfLines={1} style={cs.name}>
        {storeName}
      </Text>
      <ChoiceRow
        icon="truck"
        title={strings.coUsual}
        checked={!isChosen}
        onChoose={() => drive.setChosen(storeId, false)}
      />
      <ChoiceRow
        icon="zap"
        title={isTest ? strings.coOptionTest : fill(strings.coOption, { fee: formatEur(feeEur, language) })}
        detail={details}
        checked={isChosen}
        onChoose={() => drive.setChosen(storeId, true)}
      />
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 6, marginBottom: 12 } });
