/*
 * Draws the top of the restaurant list: the address tile, the way to past orders, the cuisine
 * chips and a heading. It keeps no state of its own. Address, city and cuisine are read from the
 * `home` object that useRestaurants returns, and a pressed chip goes back through its pickCuisine,
 * which filters the list again. The address tile merely calls onAddress, so the choosing happens
 * in the parent. The heading waits for home.hasFound, so it does not announce restaurants before
 * an answer is there.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useAddressText } from '@/services/address/useAddressText';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { CUISINES } from '@/services/food/cuisines';
import { Chip } from '@/ui/buttons/Chip';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ChipRow } from '@/ui/list/ChipRow';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { useRestaurants } from './useRestaurants';

/**
 * `home` has to be the same useRestaurants result that feeds the list. A second call of the hook
 * would hold its own city and cuisine, and chips pressed here would not filter that list.
 */
interface Props {
  home: ReturnType<typeof useRestaurants>;
  onAddress: () => void;
}

/** Where to, which cuisine, and what the list below holds. */
export function HomeHead({ home, onAddress }: Props) {
  // The pack needs a `c_` key for each entry of CUISINES and a key for each test city, because the
  // chip labels and the heading look them up by those values.
  const strings = usePack(corvEatStrings);
  const addressText = useAddressText(home.address);
  // An undefined cuisine means no filter: it selects the first chip, and that chip's call without
  // an argument brings it back. The city is defined only while no address is set, so the heading
  // names a test city or else speaks of restaurants nearby.
  const { cuisine, pickCuisine, city } = home;

  return (
    <View style={styles.head}>
      <View style={styles.bar}>
        <Touchable onPress={onAddress} style={[styles.tile, styles.address]}>
          <Icon name="map-pin" color={P.redText} />
          <View style={styles.texts}>
            <Typography variant="caption">{strings.addressTitle}</Typography>
            <Typography variant="strong" numberOfLines={2}>
              {addressText}
            </Typography>
          </View>
          <Icon name="chevron-down" size={18} color={P.mute} />
        </Touchable>
        <Touchable
          accessibilityLabel={strings.myOrders}
          onPress={() => navigate(screens.corvEatOrders)}
          style={[styles.tile, styles.orders]}
        >
          <Icon name="file-text" />
        </Touchable>
      </View>
      <View style={styles.bleed}>
        <ChipRow align="start">
          <Chip label={strings.allCuisines} selected={!cuisine} onPress={() => pickCuisine()} />
          {CUISINES.map((each) => (
            <Chip
              key={each}
              label={strings[`c_${each}`]}
              selected={each === cuisine}
              onPress={() => pickCuisine(each)}
            />
          ))}
        </ChipRow>
      </View>
      {home.hasFound && (
        <Typography role="heading" variant="title" style={styles.title}>
          {city ? fill(strings.restaurantsIn, { city: strings[city] }) : strings.restaurantsNear}
        </Typography>
      )}
    </View>
  );
}

/**
 * The bar stretches its children, so the orders tile starts as a square of 56 and grows as tall as
 * the address tile when the address wraps to two lines.
 */
const styles = StyleSheet.create({
  head: { paddingTop: 8 },
  bar: { flexDirection: 'row', gap: 10 },
  tile: {
    minHeight: 56,
    alignItems: 'center',
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  address: { flex: 1, flexDirection: 'row', gap: 10, paddingHorizontal: 12, paddingVertical: 8 },
  texts: { flex: 1 },
  orders: { width: 56, justifyContent: 'center' },
  // The strip scrolls from edge to edge.
  bleed: { marginHorizontal: -16, marginTop: 4 },
  title: { marginTop: 6, marginBottom: 10 },
});
