/*
 * Shows the first page of a new seller's identity check, with a choice of account type and two
 * ways on. The choice and the last tapped button are kept in local state and only change how the
 * page looks. Both buttons go through `go`, which marks the button and then navigates.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { VerificationBanner } from './VerificationBanner';
import { verificationStrings } from './verificationStrings';

/**
 * Each entry is also the key of its label in `verificationStrings`, so a new type needs a text of
 * the same name.
 */
const ACCOUNT_TYPES = ['private', 'business'] as const;

/** Introduces the identity check of a new seller. The choice goes no further. */
export function KYCVerification() {
  const strings = usePack(verificationStrings);
  const clearance = useBottomTabBarClearance();
  // Undefined at first, so neither type is checked. "Next" does not wait for a choice.
  const [accountType, setAccountType] = useState<(typeof ACCOUNT_TYPES)[number]>();
  // Fills the button tapped last; before any tap both are ghosts.
  const [tapped, setTapped] = useState<'back' | 'next'>();

  // "Back" names the home screen instead of stepping back, so it leads there wherever the seller
  // came from.
  function go(button: 'back' | 'next') {
    setTapped(button);
    navigate(button === 'next' ? extraScreens.kycVerificationFirst : screens.home);
  }

  return (
    <FormScrollView style={styles.page} contentContainerStyle={{ paddingBottom: clearance + 16 }}>
      <VerificationBanner title={strings.introTitle} />
      <View style={styles.body}>
        <Typography variant="heading">{strings.welcome}</Typography>
        <Typography color="mute">{strings.introText}</Typography>
        <Typography>{strings.choose}</Typography>
        <View role="radiogroup" style={styles.choices}>
          {ACCOUNT_TYPES.map((type) => (
            <Checkbox
              key={type}
              radio
              label={strings[type]}
              checked={type === accountType}
              onChange={() => setAccountType(type)}
            />
          ))}
        </View>
        <View style={styles.buttons}>
          <BrandButton
            title={strings.backHome}
            variant={tapped === 'back' ? 'primary' : 'ghost'}
            onPress={() => go('back')}
            style={styles.button}
          />
          <BrandButton
            title={strings.next}
            variant={tapped === 'next' ? 'primary' : 'ghost'}
            onPress={() => go('next')}
            style={styles.button}
          />
        </View>
        <Text style={styles.note}>{strings.agree}</Text>
      </View>
    </FormScrollView>
  );
}

/**
 * Each button takes at least 40% of the row and grows into the rest. In a row of 300, two of 120
 * and the gap of 12 leave 48, so each becomes 144. A title too long for that moves the second
 * button to a new line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.bg },
  body: { gap: 14, padding: 16 },
  choices: { gap: 8 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 10 },
  button: { flexGrow: 1, minWidth: '40%' },
  note: { fontSize: 12, textAlign: 'center', color: P.mute },
});
