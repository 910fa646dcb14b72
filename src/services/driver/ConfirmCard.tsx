/*
 * Shows the two confirmations, age and terms, as checkboxes. It keeps no state: the ticks come
 * from `form`, and each change goes back to the caller, who has to pass the new form in.
 */
import { usePack } from '@/i18n/usePack';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet } from '@/ui/primitives';

import { applicationStrings } from './applicationStrings';

interface Consent {
  isAdult: boolean;
  acceptTerms: boolean;
}

interface Props {
  terms: string;
  form: Consent;
  /**
   * Gets only the box that changed, such as `{ isAdult: true }`, so the caller must merge it into
   * the form and not replace the form with it.
   */
  change: (values: Partial<Consent>) => void;
}

/** What every applicant confirms. */
export function ConfirmCard({ terms, form, change }: Props) {
  const strings = usePack(applicationStrings);
  return (
    <FramedCard style={styles.card}>
      <FieldFrame field="isAdult" style={styles.frame}>
        <Checkbox label={strings.adult} checked={form.isAdult} onChange={(isAdult) => change({ isAdult })} />
      </FieldFrame>
      <FieldFrame field="acceptTerms" style={styles.frame}>
        <Checkbox
          label={terms}
          checked={form.acceptTerms}
          onChange={(acceptTerms) => change({ acceptTerms })}
        />
      </FieldFrame>
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 }, frame: { marginTop: 0 } });
