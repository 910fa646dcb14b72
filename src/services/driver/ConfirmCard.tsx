import { FramedCard } from '@/ui/checkout/FramedCard';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet } from '@/ui/primitives';

interface Consent {
  isAdult: boolean;
  acceptTerms: boolean;
}

interface Props {
  strings: { adult: string; terms: string };
  form: Consent;
  change: (values: Partial<Consent>) => void;
}

/** What every applicant confirms. */
export function ConfirmCard({ strings, form, change }: Props) {
  return (
    <FramedCard style={styles.card}>
      <Checkbox label={strings.adult} checked={form.isAdult} onChange={(isAdult) => change({ isAdult })} />
      <Checkbox
        label={strings.terms}
        checked={form.acceptTerms}
        onChange={(acceptTerms) => change({ acceptTerms })}
      />
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
