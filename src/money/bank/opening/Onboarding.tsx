/*
 * Gathers what the bank needs to open a euro account and sends it as one request. The typed fields
 * sit in a store outside the component, while the ticks on the consents are held beside the
 * consents loaded from the bank. The button goes through `useSubmit`, which runs `open`. A success
 * ends in `onDone`; a failure goes to the callback given to `useSubmit`, which decides whether the
 * ticks are cleared, what the member is told and whether `onDone` still runs.
 */
import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { isOvertaken, isRefusal } from '@/core/http/readFailure';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { createTypedStore } from '@/lib/createTypedStore';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { Bank, type OpeningDetails } from '@/money/bank/client/Bank';
import { consentBody } from '@/money/bank/client/BankConsents';
import { ConsentChecks } from '@/money/bank/consents/ConsentChecks';
import { allChecked, consentsStale, NO_CHOICE } from '@/money/bank/consents/consentRules';
import { FeeSheetView } from '@/money/bank/consents/FeeSheetView';
import { useBankConsents } from '@/money/bank/consents/useBankConsents';
import { useConsentChoice } from '@/money/bank/consents/useConsentChoice';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { toast } from '@/ui/toast';

import { BankKycStep } from './BankKycStep';
import { OpenActivationNotice } from './OpenActivationNotice';
import { OpeningFields } from './OpeningFields';
import { useIdentityCheck } from './useIdentityCheck';

/**
 * The bottom layer of the form. Having a string in each field keeps the inputs controlled and the
 * request whole before anything is typed. Nationality and residence start as IT, so a member who
 * touches neither sends IT for both.
 */
const NOBODY: OpeningDetails = {
  firstName: '',
  lastName: '',
  birthDate: '',
  nationality: 'IT',
  country: 'IT',
  address: '',
  city: '',
  postalCode: '',
  phone: '',
  occupation: '',
};

/** What was typed outlives the form, so that a look at a business account loses nothing. */
const typed = createTypedStore<Partial<OpeningDetails>>('euro account', {});

/** The form by which a member asks for a euro account. `onDone` follows once the bank has the request. */
export function Onboarding({ onDone }: { onDone: () => unknown }) {
  const t = useT();
  const { firstName = '', lastName = '' } = useCurrentUser() ?? {};
  // Later spreads win: what was typed beats the profile's name, which beats the blanks. With Anna
  // in the profile and a typed firstName of Anne, the details hold Anne. A name that the member
  // clears is stored as an empty string and therefore also beats the profile.
  const details = { ...NOBODY, firstName, lastName, ...useStore(typed) };
  const check = useIdentityCheck();
  const { data: consents, status, reload } = useBankConsents();
  const [choice, setChoice] = useConsentChoice(consents);

  async function open() {
    // The consents are tested first because the fees are read from them, and the profile is not
    // checked while they are absent. Leaving here counts as an ordinary end, so `onDone` is not
    // called and the form stays.
    if (!consents || !requireCompleteProfileForService()) return;
    // The fees sent back are those of the sheet on the page, so the request states what the member
    // was shown.
    const { activation, monthly } = consents.sheet;
    await Bank.open({
      ...details,
      consent: choice.acceptTerms,
      ...consentBody(consents, choice),
      feesShown: { activation, monthly },
    });
    // Awaited, so that the submission lasts until the status has been asked for again.
    await onDone();
  }

  // Stale consents clear the ticks and load anew; since the button needs them ticked, the member
  // has to agree again to what is now shown. The last test stands apart from the first two, so a
  // failure that is not a refusal leads to `onDone` whichever branch ran before it. A plain
  // refusal leaves the form as it is, with the error above the button.
  const sending = useSubmit(open, (reason) => {
    if (consentsStale(reason)) {
      setChoice(NO_CHOICE);
      void reload();
    } else if (isOvertaken(reason)) {
      // The page turns to what the bank has, which lacks what was changed since.
      toast.show(errText(t, reason), toast.LONG);
    }
    // The request may have arrived although no answer did.
    if (!isRefusal(reason)) void onDone();
  });

  const { submit, busy, error } = sending;

  // The button needs three things at once: loaded consents, the ticks, and an identity check that
  // is ready. An upload under way makes the check unready, so the request can't leave before its
  // documents.
  return (
    <Form sending={sending} title={t('bqOpenTitle')}>
      <Text role="heading" style={s.h2}>
        {t('bqOpenTitle')}
      </Text>
      <Text style={s.p}>{t('bqOpenText')}</Text>
      <OpeningFields
        details={details}
        onChange={(change) => typed.update((now) => ({ ...now, ...change }))}
      />
      <BankKycStep check={check} />
      {consents && (
        <View style={styles.consents}>
          <SectionTitle>{t('bqFeesTitle')}</SectionTitle>
          <FeeSheetView sheet={consents.sheet} />
          <ConsentChecks data={consents} value={choice} onChange={setChoice} />
          <OpenActivationNotice />
        </View>
      )}
      {status === 'loading' && <ActivityIndicator color={B.mute} style={styles.consents} />}
      {status === 'failed' && <BButton variant="ghost" title={t('bqRetry')} onPress={reload} />}
      {error !== undefined && (
        <Text role="alert" style={[s.error, styles.error]}>
          {errText(t, error)}
        </Text>
      )}
      <BButton
        title={t('bqOpenBtn')}
        loading={busy}
        disabled={!consents || !allChecked(choice) || !check.isReady}
        onPress={submit}
        style={styles.button}
      />
    </Form>
  );
}

const styles = StyleSheet.create({
  consents: { marginTop: 12 },
  error: { marginTop: 16 },
  button: { marginTop: 16 },
});
