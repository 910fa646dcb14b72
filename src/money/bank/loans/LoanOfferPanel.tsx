/*
 * Presents the priced offer of a loan and, once the member asks to sign, swaps the button for the
 * signing controls. The caller decides through isSigning whether those controls show, so both
 * opening and closing them go out through onSigning. The controls themselves keep no state:
 * consent, PIN and the sending come from useLoanSignature, whose results reach the member through
 * onMessage.
 */
import { typedDigits } from '@/lib/amount';
import type { Submit } from '@/lib/useSubmit';
import type { LoanOffer } from '@/money/balance/client/Loan';
import { Link } from '@/money/bank/consents/Link';
import { B } from '@/money/bank/kit/B';
import { BankSwitch } from '@/money/bank/kit/BankSwitch';
import { BButton } from '@/money/bank/kit/BButton';
import { Field } from '@/money/bank/kit/Field';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import type { LoanMessage } from './Loans';
import { MAX_PIN_LENGTH, MIN_PIN_LENGTH, useLoanSignature } from './useLoanSignature';

/**
 * The panel reads neither id nor onMessage itself; they travel in the rest object to Signature.
 */
interface Props {
  id: string;
  offer: LoanOffer;
  /**
   * Opens the offer document; its busy flag shows on the link while that runs.
   */
  pdf: Submit<[]>;
  isSigning: boolean;
  /**
   * Gets true from the sign button and false when the signature closes itself, after success or
   * too many wrong PINs.
   */
  onSigning: (isSigning: boolean) => void;
  onMessage: (message: LoanMessage | undefined) => void;
}

/** The priced offer of an approved loan, and its signature. */
export function LoanOfferPanel({ offer, pdf, isSigning, onSigning, ...loan }: Props) {
  const t = useT();
  return (
    <View style={styles.panel}>
      <Text style={s.small}>{t('bkLoanOfferIntro')}</Text>
      <Link label={`${t('bkLoanOpenOffer')} · ${offer.code}`} busy={pdf.busy} onPress={pdf.submit} />
      {isSigning ? (
        // Another offer needs a consent of its own.
        <Signature key={offer.hash} {...loan} offer={offer} onClose={() => onSigning(false)} />
      ) : (
        <BButton icon="edit-2" title={t('bkLoanSign')} onPress={() => onSigning(true)} />
      )}
    </View>
  );
}

type SignatureProps = Pick<Props, 'id' | 'offer' | 'onMessage'> & { onClose: () => void };

/**
 * Everything entered lives in the hook, so closing this or changing its key drops the consent and
 * the PIN, and the next opening starts unticked.
 */
function Signature(props: SignatureProps) {
  const t = useT();
  // One button serves both rounds. The first press tries the biometric prompt; if that does not
  // pass, asksPin turns true, the PIN field appears and the same sign then checks the PIN. Consent
  // is needed in both rounds, and in the second a PIN of 3 digits still leaves the button
  // disabled, while 4 enable it.
  const { consent, setConsent, pin, setPin, asksPin, sign, busy } = useLoanSignature(props);
  return (
    <View>
      <View style={[s.row, styles.consent]}>
        <BankSwitch label={t('bkLoanSignConsent')} value={consent} disabled={busy} onChange={setConsent} />
        <Text aria-hidden style={[s.small, s.grow]}>
          {t('bkLoanSignConsent')}
        </Text>
      </View>
      {asksPin && (
        <Field
          secureTextEntry
          label="PIN"
          keyboardType="number-pad"
          maxLength={MAX_PIN_LENGTH}
          value={pin}
          onChangeText={(text) => setPin(typedDigits(text))}
        />
      )}
      <BButton
        title={t(asksPin ? 'bkLoanConfirm' : 'bkLoanSign')}
        loading={busy}
        disabled={!consent || (asksPin && pin.length < MIN_PIN_LENGTH)}
        onPress={sign}
        style={styles.sign}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 8, marginTop: 12, padding: 12, borderRadius: 12, backgroundColor: B.bg },
  consent: { marginTop: 4 },
  sign: { marginTop: 12 },
});
