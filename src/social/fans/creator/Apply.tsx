/*
 * Draws the form with which a member asks to become a creator: legal name, birth date, country and
 * a photo of a document. The values, the pickers and the sending live in useApplication, and this
 * component maps them to fields. The same sending object goes to the surrounding form and to the
 * button, so both work on one submission. After a rejection the form appears again with the reason
 * on top.
 */
import { compact } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { CreatorProfile } from '@/social/fans/CreatorProfile';
import { creatorShare } from '@/social/fans/fansAmounts';
import { FansErrorNotice } from '@/social/fans/FansErrorNotice';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansStyles } from '@/social/fans/fansStyles';
import { deviceDate, eur } from '@/social/fans/fansTexts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { Image, StyleSheet } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { TitledCard } from './TitledCard';
import { useApplication } from './useApplication';

export function Apply({ creator, onSent }: { creator: CreatorProfile; onSent: () => Promise<void> }) {
  const strings = usePack(fansStrings);
  // The callback passed on here runs after the application has been accepted, which lets the
  // parent load the new status.
  const form = useApplication(creator, onSent);
  const { subMin, subMax, commissionPct } = creator.settings;
  // These names must match the placeholders in the text of strings.faBecomeBody. The share comes
  // from the same creatorShare as on the dashboard, so both express the commission in one way.
  const terms = { min: eur(subMin), max: eur(subMax), keep: creatorShare(commissionPct) };

  // In the rejection notice, compact drops a missing review note before the parts are joined, so
  // no double space is left between the two fixed sentences. The birth date row shows the date
  // once there is one, and its accessibility hint then still names the field. The country goes
  // through form.typeCountry rather than a plain setter, which keeps letters alone and makes them
  // capitals. The send button stays disabled until form.canSend says that all four values are
  // there.
  return (
    <Form sending={form.sending} title={strings.faBecome}>
      <TitledCard title={strings.faBecome} text={fill(strings.faBecomeBody, terms)}>
        {creator.status === 'rejected' && (
          <Notice
            tone="danger"
            message={compact([strings.faRejected, creator.reviewNote, strings.faSendAgain]).join(' ')}
          />
        )}
        <BrandField
          placeholder={strings.faLegalName}
          autoCapitalize="words"
          value={form.legalName}
          onChangeText={form.setLegalName}
          containerStyle={fansStyles.field}
        />
        <Touchable
          accessibilityHint={strings.faBirthDate}
          onPress={() => form.pickBirthDate()}
          style={[brand.input, fansStyles.row]}
        >
          <Typography color={form.birthDate ? 'ink' : 'placeholder'} style={fansStyles.fill}>
            {form.birthDate ? deviceDate(form.birthDate) : strings.faBirthDate}
          </Typography>
          <Icon name="calendar" size={18} color={P.mute} />
        </Touchable>
        <BrandField
          placeholder={strings.faCountry}
          autoCapitalize="characters"
          maxLength={2}
          value={form.country}
          onChangeText={form.typeCountry}
          containerStyle={fansStyles.field}
        />
        <Touchable onPress={() => form.pickPhoto()} style={[fansStyles.row, styles.document]}>
          {form.documentPhoto ? (
            <Image source={{ uri: form.documentPhoto }} accessibilityLabel="" style={styles.thumbnail} />
          ) : (
            <Icon name="credit-card" size={26} color={P.mute} />
          )}
          <Typography variant="strong" style={fansStyles.fill}>
            {form.documentPhoto ? strings.faDocChange : strings.faDocAdd}
          </Typography>
        </Touchable>
        <Typography variant="caption">{strings.faDocPrivate}</Typography>
        <FansErrorNotice error={form.error} />
        <BrandButton
          title={form.sending.busy ? strings.faSending : strings.faSendRequest}
          disabled={!form.canSend}
          loading={form.sending.busy}
          onPress={form.sending.submit}
        />
      </TitledCard>
    </Form>
  );
}

/**
 * The minimum height fits the thumbnail exactly: 44 for the image, 24 for the padding and 4 for
 * the borders make 72. The smaller icon therefore takes the same row height, and the row does not
 * jump when a photo replaces it.
 */
const styles = StyleSheet.create({
  document: {
    minHeight: 72,
    gap: 12,
    padding: 12,
    borderRadius: 12,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: P.edge,
  },
  thumbnail: { width: 64, height: 44, borderRadius: 8 },
});
