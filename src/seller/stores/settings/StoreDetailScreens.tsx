/*
 * Shows a form for a store's contact address, time zone and units. Each field writes straight into
 * its own `useState` and reads back from it, with no check and no link between the fields. The
 * values last as long as the screen stays mounted; a new mount starts from the defaults again.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { sellerSettingsStrings } from './sellerSettingsStrings';

/** The general details of a store, which are neither loaded nor kept. */
export function StoreDetailScreens() {
  const strings = usePack(sellerSettingsStrings);
  const [email, setEmail] = useState('');
  const [address, setAddress] = useState('');
  // The starting values are fixed texts, the same in every language, while the labels around them
  // come from the string pack. They are free text too, so nothing may rely on their form.
  const [timeZone, setTimeZone] = useState('(GMT+01:00) Rome');
  const [unitSystem, setUnitSystem] = useState('Metric System');
  const [defaultWeight, setDefaultWeight] = useState('Metric System');

  return (
    <BrandScreen title={strings.storeDetails}>
      <BrandField
        label={strings.email}
        keyboardType="email-address"
        autoCapitalize="none"
        value={email}
        onChangeText={setEmail}
      />
      <BrandField label={strings.address} value={address} onChangeText={setAddress} />
      <Typography role="heading" variant="heading" style={styles.heading}>
        {strings.timeZone}
      </Typography>
      <Typography color="mute">{strings.timetxt}</Typography>
      <BrandField label={strings.timeZonetxt} value={timeZone} onChangeText={setTimeZone} />
      <BrandField label={strings.unitSystem} value={unitSystem} onChangeText={setUnitSystem} />
      <BrandField label={strings.defaultWeight} value={defaultWeight} onChangeText={setDefaultWeight} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ heading: { marginTop: 24 } });
