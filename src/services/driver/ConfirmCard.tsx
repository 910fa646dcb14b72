import { usePack } from '@/i18n/usePack';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet } from '@/ui/primitives';

import { applicationStrings } from './applicationStrings';

interface Consent {
  isAdult: boolean;
  acceptTerms: boolean;
}

interface Props {
  terms: string;
  form: Consent;
  change: (values: Partial<Consent>) => void;
}

/** What every applicant confirms. */
export function ConfirmCard({ terms, form, change }: Props) {
  const strings = usePack(applicationStrings);
  return (
    <FramedCard style={styles.card}>
      <Checkbox label={strings.adult} checked={form.isAdult} onChange={(isAdult) => change({ isAdult })} />
      <Checkbox
        label={terms}
        checked={form.acceptTerms}
        onChange={(acceptTerms) => change({ acceptTerms })}
      />
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
