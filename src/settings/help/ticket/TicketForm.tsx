/*
 * Renders the support ticket form from the state that useTicketForm returns, and keeps none of its
 * own. The text inputs are built from one table, and each change goes back through form.setField;
 * the attachment area takes its props straight from form.attachments. The button starts the send,
 * and two links open pages of the website.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';
import { usePack } from '@/i18n/usePack';
import { InlineLink } from '@/settings/help/InlineLink';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { AttachmentArea } from './AttachmentArea';
import { ticketStrings } from './ticketStrings';
import type { TicketFormState } from './useTicketForm';

/**
 * The order here is the order on screen. `as const` keeps names and string keys as literals, so
 * the compiler can check them against the form's fields and the string pack. A field added to
 * TicketFields needs an entry here too: if it started blank, the member could not fill it in and
 * the check in useTicketForm would keep blocking the send.
 */
const FIELDS = [
  { name: 'username', label: 'yourName', placeholder: 'type_your_name', input: {} },
  {
    name: 'email',
    label: 'yourEmail',
    placeholder: 'type_your_email',
    input: { keyboardType: 'email-address', autoCapitalize: 'none' },
  },
  { name: 'device', label: 'device', placeholder: 'type_your_device', input: {} },
  { name: 'topic', label: 'topic', placeholder: 'whatCanweHelp', input: {} },
  {
    name: 'message',
    label: 'message',
    placeholder: 'tellIssue',
    input: { multiline: true, maxLength: 2000 },
  },
] as const;

/**
 * `path` must begin with a slash, as it is joined straight to the host name.
 */
const openPage = (path: string) => void openWebUrl(`https://${env.webHost}${path}`);

export function TicketForm({ form }: { form: TicketFormState }) {
  const strings = usePack(ticketStrings);

  // `input` is spread last, so an entry in FIELDS can override a shared prop of the same name. The
  // send button wraps its handler in an arrow function, which keeps the press event from reaching
  // submit as an argument.
  return (
    <View style={styles.form}>
      <Typography role="heading" variant="title">
        {strings.Getintouch}
      </Typography>
      <FieldProblems value={form.problems.shown}>
        <View>
          {FIELDS.map(({ name, label, placeholder, input }) => (
            <BrandField
              key={name}
              required
              field={name}
              label={strings[label]}
              placeholder={strings[placeholder]}
              value={form.fields[name]}
              onChangeText={(text) => form.setField(name, text)}
              {...input}
            />
          ))}
          <AttachmentArea {...form.attachments} />
        </View>
      </FieldProblems>
      <Typography variant="caption" color="redText">
        {strings.Fieldsmarked}
      </Typography>
      <BrandButton title={strings.contactUs} onPress={() => form.handleContactUsPress()} />
      <Typography variant="caption" color="mute" center>
        {`${strings.contactus} ${strings.you_agree} `}
        <InlineLink label={strings.PrivacyPolicy} onPress={() => openPage('/privacy-policy/')} />
        {` ${strings.and} `}
        <InlineLink label={strings.TermsConditions} onPress={() => openPage('/terms-of-use/')} />
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingTop: 12 },
});
