/*
 * Lets a creator set the monthly price, the discounts for longer plans and a welcome message. The
 * values are kept as typed text in useOfferForm; each field sends its change to edit as a partial
 * object, and the button submits them together. The notices for success and failure read the same
 * form state, so they stand next to the button that caused them.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { typedDigits } from '@/lib/amount';
import type { CreatorProfile } from '@/social/fans/CreatorProfile';
import { FansErrorNotice } from '@/social/fans/FansErrorNotice';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansStyles } from '@/social/fans/fansStyles';
import { monthsLabel } from '@/social/fans/fansTexts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Form } from '@/ui/screen/Form';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { TitledCard } from './TitledCard';
import { useOfferForm } from './useOfferForm';

/**
 * The literal type matters: it lets `discount${months}` be read as one of the names discount3,
 * discount6 and discount12. A length added here needs a field of that name in useOfferForm as
 * well.
 */
const PLAN_MONTHS = [3, 6, 12] as const;
/**
 * Enforced by the input while typing, so a longer message cannot be entered in the field.
 */
const MAX_WELCOME_LENGTH = 500;

export function OfferCard({ creator, onSaved }: { creator: CreatorProfile; onSaved: () => Promise<void> }) {
  const common = useStrings();
  const strings = usePack(fansStrings);
  const { fields, edit, save, isSaved } = useOfferForm(creator, onSaved);
  // The limits appear in the label of the price field, but the field itself does not hold the
  // typed price to them.
  const { subMin, subMax, vcvqDiscountPct } = creator.settings;

  // The price is passed on as it was typed, since it may contain a decimal separator, while the
  // discounts go through typedDigits first. For 6 months the field shows fields.discount6 and a
  // change calls edit with discount6 as its key.
  return (
    <Form sending={save} title={strings.faPriceTitle}>
      <TitledCard title={strings.faPriceTitle}>
        <BrandField
          label={fill(strings.faPricePerMonth, { min: subMin, max: subMax })}
          keyboardType="decimal-pad"
          value={fields.priceEur}
          onChangeText={(priceEur) => edit({ priceEur })}
          containerStyle={fansStyles.field}
        />

        {PLAN_MONTHS.map((months) => (
          <BrandField
            key={months}
            label={fill(strings.faDiscountFor, { months: monthsLabel(strings, months) })}
            keyboardType="number-pad"
            value={fields[`discount${months}`]}
            onChangeText={(typed) => edit({ [`discount${months}`]: typedDigits(typed) })}
            containerStyle={fansStyles.field}
          />
        ))}

        <Typography variant="caption">{fill(strings.faDiscountNote, { pct: vcvqDiscountPct })}</Typography>
        <BrandField
          multiline
          placeholder={strings.faWelcomePh}
          maxLength={MAX_WELCOME_LENGTH}
          value={fields.welcomeMessage}
          onChangeText={(welcomeMessage) => edit({ welcomeMessage })}
          containerStyle={fansStyles.field}
        />
        {isSaved && <Notice tone="success" message={strings.faSaved} />}
        <FansErrorNotice error={save.error} />
        <BrandButton
          title={save.busy ? strings.faSaving : common.save}
          loading={save.busy}
          onPress={save.submit}
        />
      </TitledCard>
    </Form>
  );
}
