/*
 * Draws a pill for the screen's header with the countdown of a waiting offer and an arrow down. A
 * press only calls `onPress`, with which `DriverHomeScreen` scrolls to the panel; the offer is not
 * answered here.
 */
import { noop } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { OfferCountdown } from '@/services/driver/jobs/OfferCountdown';
import type { WaitingOffer } from '@/services/driver/jobs/useDriverWork';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

interface Props {
  /**
   * Just the offer, without the panel's ref, which only the scrolling caller needs.
   */
  offer: WaitingOffer['offer'];
  onPress: () => void;
}

/** An offer runs out in seconds and may come in far down the page, so the header leads to it. */
export function OfferPointer({ offer, onPress }: Props) {
  const strings = usePack(deliveryJobStrings);
  // `noop` because the end of the countdown changes nothing here: the pill goes when the screen no
  // longer has a waiting offer.
  return (
    <Touchable
      accessibilityLabel={strings.dShowOffer}
      hitSlop={6}
      onPress={onPress}
      style={[brand.headerAction, styles.pill]}
    >
      <OfferCountdown offer={offer} onEnd={noop} />
      <Icon name="arrow-down" size={16} color={P.onYellow} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ pill: { flexDirection: 'row', gap: 6 } });
