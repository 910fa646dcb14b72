/*
 * Draws a sheet in which one shipping destination is chosen: a worldwide row first, then the
 * European countries and the WORLD list under their own headings. Codes are turned into names in
 * the app's language and sorted by them. A press hands the code to the caller and closes the
 * sheet; the choice is kept by the caller, which passes it back to mark the current row.
 */
import { alphabetical } from '@/core/format/intl';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { countryName, EUROPE, WORLD } from '@/market/partner/client/countries';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { exploreStrings } from './exploreStrings';

/**
 * Not a country: the header checks for it before it asks for a country name, and its row takes the
 * label from the strings.
 */
export const WORLDWIDE = 'WW';

interface Props {
  visible: boolean;
  current: string;
  onClose: () => void;
  onPick: (country: string) => void;
}

export function CountryPicker({ visible, current, onClose, onPick }: Props) {
  const strings = usePack(exploreStrings);
  const language = useLanguage();
  const compare = alphabetical();
  // Names come before sorting, so the order changes with the language. The sort works on the new
  // array from map, which leaves the shared code lists untouched.
  const named = (codes: readonly string[]) =>
    codes
      .map((code) => ({ code, name: countryName(code, language) }))
      .sort((a, b) => compare(a.name, b.name));

  const row = ({ code, name }: { code: string; name: string }) => (
    <Touchable
      key={code}
      selected={code === current}
      onPress={() => {
        onPick(code);
        onClose();
      }}
      style={styles.row}
    >
      <Text style={[cs.body, code === current && styles.current]}>{name}</Text>
    </Touchable>
  );

  return (
    <Sheet visible={visible} onClose={onClose} title={strings.shopExploreShipsTo}>
      {row({ code: WORLDWIDE, name: strings.shopExploreWorldwide })}
      <Heading title={strings.shopExploreEurope} />
      {named(EUROPE).map(row)}
      <Heading title={strings.shopExploreWorld} />
      {named(WORLD).map(row)}
    </Sheet>
  );
}

const Heading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <Text role="heading" style={cs.mono}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center' },
  current: { ...cs.name, color: P.redText },
  heading: { marginTop: 14 },
});
