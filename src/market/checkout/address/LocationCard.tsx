/*
 * Lets the buyer fill the address from the device's position. A tap runs the lookup through
 * useSubmit, which also keeps the row disabled while it is busy, and the result goes to onFound.
 * One notice below the card then tells of success or failure.
 */
import { useState } from 'react';

import { useSubmit } from '@/lib/useSubmit';
import { openLocationSettings } from '@/maps/places/devicePosition';
import { type FoundAddress, LocationDenied, addressFromGps } from '@/market/checkout/client/addressFromGps';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { TextButton } from '@/ui/buttons/TextButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Notice } from '@/ui/states/Notice';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { addressStrings } from './addressStrings';
import { addressTexts } from './addressTexts';

/**
 * Failures set hasFailed, which picks the warning tone. With blocked as well, the notice also
 * offers a button to the device settings.
 */
interface LocationNotice {
  text: string;
  hasFailed?: boolean;
  blocked?: boolean;
}

const failureNotice = (error: unknown): LocationNotice =>
  error instanceof LocationDenied
    ? { text: addressTexts.locationOff, hasFailed: true, blocked: error.blocked }
    : { text: addressTexts.locationFailed, hasFailed: true };

/** `onFound` answers whether the form has taken it. */
export function LocationCard({ onFound }: { onFound: (found: FoundAddress) => boolean }) {
  const strings = usePackWithoutArabic(addressStrings);
  const [notice, setNotice] = useState<LocationNotice>();
  const locating = useSubmit(
    async () => {
      // The notice of an earlier try must go first, or it would still stand there while the new
      // lookup runs.
      setNotice(undefined);
      const found = await addressFromGps();
      // If the form declines the position, the notice stays cleared, since nothing was filled. An
      // empty line1 means that no street was found, so the buyer is asked to add street and
      // number.
      if (onFound(found)) setNotice({ text: found.line1 ? addressTexts.filled : addressTexts.areaOnly });
    },
    (error) => setNotice(failureNotice(error)),
  );

  return (
    <View style={styles.block}>
      <FramedCard style={styles.card}>
        <ListRow
          title={strings.useLocation}
          subtitle={strings.useLocationHint}
          leading={
            <View style={brand.iconTile}>
              <Icon name="navigation" size={18} color={P.onYellow} />
            </View>
          }
          trailing={locating.busy && <ActivityIndicator aria-hidden color={P.ink} />}
          chevron={!locating.busy}
          disabled={locating.busy}
          onPress={locating.submit}
        />
      </FramedCard>
      {notice && (
        <Notice message={notice.text} tone={notice.hasFailed ? 'warning' : 'success'}>
          {notice.blocked && <TextButton title={strings.openSettings} onPress={openLocationSettings} />}
        </Notice>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 12 }, card: { paddingVertical: 2 } });
