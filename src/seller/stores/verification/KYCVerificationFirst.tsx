/*
 * Draws the form for a seller's particulars and checks it when the next button is pressed. What is
 * typed lives in one state object, and `field` hands each input its own part of it together with
 * the message for a problem found there. Pressing next runs `problemsOf` over the whole object and
 * stores the outcome, so messages appear, change and vanish at that press and not while typing.
 */
import { countries } from 'countries-list';
import { sortBy } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { withFlag } from '@/market/catalogue/directory/flagOf';
import { goBack } from '@/navigation/navigate';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CustomInputText } from './CustomInputText';
import { type Field, type Particulars, problemsOf } from './particulars';
import { VerificationBanner } from './VerificationBanner';
import { verificationStrings } from './verificationStrings';

/** Found by the country's name as well as by its calling code. */
const CALLING_CODES = sortBy(
  Object.entries(countries).map(([code, { name, phone }]) => ({
    code,
    name,
    label: `${withFlag(code, `+${phone[0]}`)} ${name}`,
  })),
  ['name'],
);

/**
 * Every field starts as an empty string and not as undefined, because `problemsOf` trims each one
 * and the inputs take their value from here.
 */
const EMPTY: Particulars = { name: '', surname: '', email: '', phone: '', taxId: '' };

/** Takes a new seller's particulars, and neither sends nor keeps them. */
export function KYCVerificationFirst() {
  const { back } = useStrings();
  const strings = usePack(verificationStrings);
  const clearance = useBottomTabBarClearance();
  const [particulars, setParticulars] = useState(EMPTY);
  // Empty until the first press of next, so an untouched form shows no errors. Each press replaces
  // the whole object, which is how a mended field loses its message.
  const [problems, setProblems] = useState<ReturnType<typeof problemsOf>>({});
  // Holds a country's code and not its calling code, since calling codes are shared: the United
  // States and Canada both have +1. It is kept apart from `particulars`, so `problemsOf` does not
  // look at it.
  const [country, setCountry] = useState('IN');

  // Builds the props that tie one input to the state. With a blank email, `problems.email` is
  // 'emailRequired' and the error is the text under that key; without a problem the error is
  // undefined.
  const field = (name: Field) => {
    const problem = problems[name];
    return {
      placeholder: strings[name],
      value: particulars[name],
      error: problem && strings[problem],
      // The updater form starts from the latest state, so when autofill changes several fields
      // before the next render, none of them overwrites another.
      onChangeText: (text: string) => setParticulars((now) => ({ ...now, [name]: text })),
    };
  };

  return (
    <FormScrollView style={styles.page} contentContainerStyle={{ paddingBottom: clearance + 16 }}>
      <VerificationBanner title={strings.formTitle} />
      <View style={styles.body}>
        <Typography>{strings.formText}</Typography>
        <CustomInputText {...field('name')} />
        <CustomInputText {...field('surname')} />
        <CustomInputText {...field('email')} keyboardType="email-address" autoCapitalize="none" />
        <View style={styles.phone}>
          <Dropdown
            search
            label={strings.phoneCountry}
            data={CALLING_CODES}
            labelField="label"
            valueField="code"
            value={country}
            onChange={({ code }) => setCountry(code)}
            style={styles.half}
            containerStyle={styles.countries}
          />
          <View style={styles.half}>
            <CustomInputText {...field('phone')} keyboardType="phone-pad" />
          </View>
        </View>
        <CustomInputText {...field('taxId')} keyboardType="numbers-and-punctuation" />
        <View style={styles.buttons}>
          <BrandButton variant="ghost" title={back} onPress={goBack} style={styles.button} />
          <BrandButton
            title={strings.next}
            onPress={() => setProblems(problemsOf(particulars))}
            style={styles.button}
          />
        </View>
        <Text style={styles.note}>{strings.mandatory}</Text>
      </View>
    </FormScrollView>
  );
}

/**
 * The two halves of the phone row need 150 + 150 and the gap of 10, so 310, which with the body's
 * padding of 16 on either side takes a page 342 wide. On a narrower one the phone input wraps
 * below the dropdown and each grows to fill its own line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.bg },
  body: { gap: 16, padding: 16 },
  phone: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  // Both parts stand side by side where the calling code can be read whole.
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
  countries: { width: 288 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
  button: { width: '48%' },
  note: { fontSize: 12, textAlign: 'center', color: P.mute },
});
