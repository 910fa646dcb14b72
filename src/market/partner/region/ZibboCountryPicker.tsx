/*
 * Shows the current country as a chip and opens a sheet with the countries to choose from. Both
 * read the shared region, so a choice made here reaches the chip through that store and not
 * through local state. Nothing is drawn until a region has loaded, nor when it is missing or not
 * enabled.
 */
import { uniq } from 'es-toolkit';

import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { countryName } from '@/market/partner/client/countries';
import { partnerHomeStrings } from '@/market/partner/home/partnerHomeStrings';
import { Chip } from '@/ui/buttons/Chip';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text } from '@/ui/primitives';

import { setZibboCountry, useZibboRegion } from './partnerRegion';

const FIRST_FLAG_LETTER = 0x1f1e6;
const LETTER_A = 65;

/**
 * A code that is not two capital letters, such as the empty one of a region without a country,
 * gets the globe.
 */
const flagOf = (code: string) =>
  /^[A-Z]{2}$/.test(code)
    ? code.replace(/./g, (letter) =>
        String.fromCodePoint(FIRST_FLAG_LETTER + letter.charCodeAt(0) - LETTER_A),
      )
    : '🌍';

/** Shows whose shops these are, and lets the member look into another country's. */
export function ZibboCountryPicker() {
  const { chooseCountry } = usePack(partnerHomeStrings);
  const language = useLanguage();
  const region = useZibboRegion();
  const list = useSheet();
  if (!region?.enabled) return null;

  // The current country leads the list even when the server does not offer it, and uniq keeps it
  // from appearing twice, which would also repeat a key.
  const { country, selectable } = region;
  return (
    <>
      <Chip
        label={`${flagOf(country)} Zibbo ${countryName(country, language)} ▾`}
        onPress={list.open}
        style={styles.chip}
      />
      <Sheet {...list.props} title={chooseCountry}>
        {uniq([country, ...selectable]).map((code) => (
          <Touchable
            key={code}
            selected={code === country}
            onPress={() => {
              // The sheet closes at once, without waiting for the choice to be stored and the
              // region to be loaded again.
              list.close();
              void setZibboCountry(code);
            }}
            style={styles.row}
          >
            <Text style={code === country ? cs.name : cs.body}>
              {`${flagOf(code)}  Zibbo ${countryName(code, language)}`}
            </Text>
          </Touchable>
        ))}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start' },
  row: { minHeight: 48, justifyContent: 'center' },
});
