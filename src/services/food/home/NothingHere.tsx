/*
 * Stands in for the restaurant list when there is nothing to put in it. Without a place to ask
 * about, it invites the user to choose an address through onAddress; with one, it says that no
 * restaurants were found. Under either message, a card of test cities calls home.pickCity, which
 * clears the address and makes useRestaurants ask about that city.
 */
import { usePack } from '@/i18n/usePack';
import { addressSheetStrings } from '@/services/address/addressSheetStrings';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { Chip } from '@/ui/buttons/Chip';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';

import { TEST_CITIES, type TestCity, type useRestaurants } from './useRestaurants';

/**
 * home.isAsked tells that a place is set, not that an answer has come. Rendered during loading or
 * after a failure, this would already say that there are no restaurants, so the parent has to rule
 * those cases out first.
 */
interface Props {
  home: ReturnType<typeof useRestaurants>;
  onAddress: () => void;
}

/** Before an address is chosen, and where nobody delivers: the way to an address or to a test city. */
export function NothingHere({ home, onAddress }: Props) {
  const strings = usePack(corvEatStrings);
  const { title: chooseAddress } = usePack(addressSheetStrings);
  // Object.keys returns plain strings, and the cast gives them back their key type. It holds
  // because TEST_CITIES is a constant literal; its order, rome and then milan, is also the order
  // of the chips.
  const cities = Object.keys(TEST_CITIES) as TestCity[];

  return (
    <>
      {home.isAsked ? (
        <EmptyState icon="coffee" title={strings.noRestaurants} style={styles.state} />
      ) : (
        <EmptyState
          icon="map-pin"
          title={strings.foodDelivery}
          subtitle={strings.tagline}
          action={{ label: chooseAddress, onPress: onAddress }}
          style={styles.state}
        />
      )}
      <FramedCard style={styles.card}>
        <Typography>{strings.tryDemoCity}</Typography>
        <View style={styles.cities}>
          {cities.map((city) => (
            <Chip
              key={city}
              label={strings[city]}
              selected={city === home.city}
              onPress={() => home.pickCity(city)}
            />
          ))}
        </View>
      </FramedCard>
    </>
  );
}

/**
 * With flexGrow at 0 the message keeps to the height of its content, and the city card follows
 * right below it.
 */
const styles = StyleSheet.create({
  state: { flexGrow: 0, paddingVertical: 28 },
  card: { gap: 10 },
  cities: { flexDirection: 'row', gap: 10 },
});
