/*
 * Lets a member view, change and clear the birth date and gender kept for ads. The stored values
 * are read first and fill a form whose unsaved input is kept through useTyped. Saving reads the
 * newest stored values, lays only the member's own changes over them and sends the result, so that
 * an edit made elsewhere to the other field survives. On success the screen closes.
 */
import { useState } from 'react';

import { adsErrorText } from '@/ads/manager/adsErrorText';
import { adsStrings } from '@/ads/manager/adsStrings';
import { type AdDemographics, DemographicsApi, GENDERS } from '@/ads/manager/DemographicsApi';
import { codeText } from '@/core/http/codeText';
import { useUnheard } from '@/core/sending/useUnheard';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { changedFields } from '@/lib/ownChanges';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Card } from '@/ui/Card';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Form } from '@/ui/screen/Form';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { ageFromBirth, isValidBirthDate, typedBirthDate } from './birthDate';
import { demographicsStrings } from './demographicsStrings';

/**
 * Maps the server's refusal codes to keys of demographicsStrings. Codes not listed here fall
 * through to the general ads error text.
 */
const REFUSALS = { INVALID_BIRTH_DATE: 'adsDemoBadAge', INVALID_GENDER: 'adsDemoBadGender' } as const;

/** What a member may tell about themselves for more fitting ads. */
export function DemographicsScreen() {
  const strings = usePack(demographicsStrings);
  const stored = useLoad(['ad-demographics'], () => DemographicsApi.get());
  return (
    <BrandScreen eyebrow={strings.adsDemoEyebrow} title={strings.adsDemoTitle} contentStyle={{ gap: 16 }}>
      {/* Only after a good read: saving an empty form would erase what is stored. */}
      <Loaded source={stored}>{(data) => <DemographicsForm stored={data} />}</Loaded>
    </BrandScreen>
  );
}

function DemographicsForm({ stored }: { stored: AdDemographics }) {
  const common = useStrings();
  const strings = usePack(demographicsStrings);
  const { adsError } = usePack(adsStrings);
  // The same key is used for both typed values, for the sending and for useUnheard, which ties
  // them to one subject. Changing it in one place only would separate them.
  const what = ['ad demographics'];
  // A missing birth date is shown as an empty text, since the input needs a string. Saving turns
  // the empty text back into null.
  const [birthDate, setBirthDate] = useTyped(what, stored.birthDate ?? '', 'birth date');
  const [gender, setGender] = useTyped(what, stored.gender, 'gender');
  const isValid = isValidBirthDate(birthDate);
  // Keeps the values from the first render, even if a later read hands in a new stored object. The
  // member's changes are measured from what they first saw.
  const [first] = useState(stored);
  const { opened, hear } = useUnheard(what, first);

  const save = useSubmit(
    async () => {
      // Stops before any request is made, so an invalid date never reaches the server.
      if (!isValid) {
        toast.show(strings.adsDemoBadAge, toast.LONG);
        return false;
      }
      const typed = { birthDate: birthDate || null, gender };
      // Another phone may have changed or deleted the other one. Whoever empties both wants nothing kept.
      const newest = birthDate || gender ? await DemographicsApi.get(first) : typed;
      // Only fields that differ from the opened state override the newest ones. If the member
      // changes just the gender while another phone has set a new birth date, the new date is sent
      // back along with the new gender. With both fields empty, newest is typed itself, so both go
      // out as null.
      await hear(typed, DemographicsApi.update({ ...newest, ...changedFields(opened, typed) }));
      toast.show(strings.adsDemoSaved);
      return true;
    },
    {
      what,
      // A known refusal code gets its own message; anything else gets the general text.
      onError: (error) =>
        showAlert({
          title: adsError,
          message: codeText(error, strings, REFUSALS) ?? adsErrorText(error),
        }),
      onDone: goBack,
    },
  );

  // The validity test has to come first, so that an age is worked out only from a date that passed
  // it. An empty date shows the explanation instead of an age.
  function hint() {
    if (!isValid) return strings.adsDemoBadAgeHint;
    return birthDate ? `${ageFromBirth(birthDate)} ${strings.adsDemoYears}` : strings.adsDemoBirthHint;
  }

  return (
    <Form sending={save} title={strings.adsDemoTitle}>
      <Card style={styles.card}>
        <Typography>{strings.adsDemoWhy}</Typography>
        <BrandField
          label={strings.adsDemoBirth}
          placeholder={strings.adsDemoBirthPh}
          keyboardType="number-pad"
          value={birthDate}
          onChangeText={(text) => setBirthDate(typedBirthDate(text))}
          hint={hint()}
        />
        <FieldFrame label={strings.adsGender} hint={strings.adsDemoGenderHint}>
          <View style={styles.chips}>
            {GENDERS.map((option) => (
              <Chip
                key={option}
                label={strings[`adsGender_${option}`]}
                selected={option === gender}
                onPress={() => setGender(option === gender ? null : option)}
              />
            ))}
          </View>
        </FieldFrame>
      </Card>
      <BrandButton title={common.save} loading={save.busy} onPress={save.submit} />
      {(birthDate || gender) && (
        <BrandButton
          variant="ghost"
          title={strings.adsDemoClear}
          onPress={() => {
            // Clearing only empties the form. What is stored stays until the member saves, and
            // saving then sends null for both.
            setBirthDate('');
            setGender(null);
          }}
        />
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
