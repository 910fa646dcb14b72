/*
 * Shows a contact form whose five fields are drawn from a table. What is typed is kept in one
 * state object under each field's label, and it goes when the screen unmounts.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { olderStrings } from './olderStrings';

/**
 * Each label does three jobs: it looks up the visible text, keys the React element and names the
 * entry in the state, so two fields may not share one. The const assertion keeps labels and hints
 * as literals, which lets the lookups in the pack be checked. Anything beyond label and hint is
 * passed on to BrandField.
 */
const FIELDS = [
  { label: 'yourName', hint: 'yourName' },
  { label: 'email', hint: 'yourEmail', keyboardType: 'email-address' },
  { label: 'YourCompany', hint: 'YourCompanyname' },
  { label: 'topic', hint: 'helpyouwith' },
  { label: 'msg', hint: 'aboutadvertisement', multiline: true, maxLength: 150 },
] as const;

/** Sends nothing: its button and its links were never connected. */
export function AddGetInTouch() {
  const strings = usePack(olderStrings);
  // Starts empty; a field not yet typed in falls back to an empty text, so its value is never
  // undefined.
  const [texts, setTexts] = useState<Partial<Record<string, string>>>({});
  return (
    <BrandScreen eyebrow={strings.ADSManager} title={strings.Getintouch} contentStyle={styles.content}>
      {FIELDS.map(({ label, hint, ...field }) => (
        <BrandField
          key={label}
          {...field}
          label={`${strings[label]} *`}
          placeholder={strings[hint]}
          value={texts[label] ?? ''}
          onChangeText={(text) => setTexts((now) => ({ ...now, [label]: text }))}
        />
      ))}
      <Typography color="redText">{strings.Fieldsmarked}</Typography>
      <BrandButton title={strings.contactUs} />
      <Typography center variant="caption">
        {`${strings.contactus} `}
        <Typography variant="caption" style={styles.link}>
          {strings.PrivacyPolicy}
        </Typography>
        {` ${strings.and} `}
        <Typography variant="caption" style={styles.link}>
          {strings.TermsConditions}
        </Typography>
      </Typography>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  link: { textDecorationLine: 'underline' },
});
