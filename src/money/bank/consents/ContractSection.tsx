/*
 * Lists what the member has signed of each kind of consent, and opens a signing panel when
 * something is missing or outdated. The section loads the consents and holds the ticks, and hands
 * both down to the rows and the panel. Signing sends the choice together with the documents on
 * screen, loads the consents anew and then closes the panel. After a failure, the kind of error
 * decides whether the ticks are cleared and whether the consents are loaded again.
 */
import { useState } from 'react';

import { phoneDate } from '@/core/format/phoneDates';
import { isRefusal } from '@/core/http/readFailure';
import { useLanguage } from '@/i18n/appLanguage';
import { useSubmit } from '@/lib/useSubmit';
import { Bank } from '@/money/bank/client/Bank';
import {
  type BankConsents,
  CONSENT_KINDS,
  consentBody,
  type ConsentKind,
} from '@/money/bank/client/BankConsents';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { type BankKey, useT } from '@/money/bank/kit/useT';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

import { ConsentChecks } from './ConsentChecks';
import { allChecked, consentsStale, NO_CHOICE } from './consentRules';
import { DocumentLinks } from './DocumentLinks';
import { useBankConsents } from './useBankConsents';
import { useConsentChoice } from './useConsentChoice';

const TITLES: Record<ConsentKind, BankKey> = {
  terms: 'bqContractTerms',
  fees: 'bqContractFees',
  debit: 'bqContractDebit',
};

/** What the member has signed, and the way to sign what is new. */
export function ContractSection() {
  const t = useT();
  const { data, status, reload } = useBankConsents();
  const [isSigning, setIsSigning] = useState(false);
  // Stands before the early returns because hooks must run in the same order at each render, and
  // so takes undefined data until the load is done. A reload that brings deeply equal consents
  // keeps the ticks; any difference in them gives `NO_CHOICE`.
  const choice = useConsentChoice(data);

  if (status === 'loading') return <ActivityIndicator color={B.mute} style={styles.waiting} />;
  if (!data) return <BButton variant="ghost" title={t('bqRetry')} onPress={reload} style={styles.waiting} />;
  // This guards the panel as well as the button. When the answer to a signature was lost,
  // `onClose` is not reached, and it is the reloaded data alone that takes the panel away.
  const needsSigning = !data.complete || !data.upToDate;

  return (
    <View>
      <SectionTitle>{t('bqContractTitle')}</SectionTitle>
      <Panel flush>
        {CONSENT_KINDS.map((kind, index) => (
          <ContractRow key={kind} kind={kind} data={data} isFirst={index === 0} />
        ))}
      </Panel>
      {needsSigning && !isSigning && (
        <BButton
          variant="secondary"
          icon="edit-2"
          title={t('bqContractSign')}
          onPress={() => setIsSigning(true)}
          style={styles.button}
        />
      )}
      {needsSigning && isSigning && (
        <SigningPanel data={data} choosing={choice} reload={reload} onClose={() => setIsSigning(false)} />
      )}
    </View>
  );
}

interface RowProps {
  kind: ConsentKind;
  data: BankConsents;
  isFirst: boolean;
}

/**
 * A row has three states: never signed, signed and current, or signed in an older version. In the
 * last case the date and version stay and the note that it is outdated is added behind them. The
 * debit has no document, so its row has no links.
 */
function ContractRow({ kind, data: { signed, current, documents }, isFirst }: RowProps) {
  const t = useT();
  const consent = signed[kind];
  const date = consent && phoneDate(consent.acceptedAt, { day: 'numeric', month: 'long', year: 'numeric' });
  return (
    <View style={[styles.row, !isFirst && s.ruled]}>
      <Text style={s.body}>{t(TITLES[kind])}</Text>
      <Text style={[s.small, !consent && styles.missing]}>
        {consent && date
          ? t('bqContractAccepted', { date, version: consent.version })
          : t('bqContractMissing')}
        {consent && !current[kind] && ` · ${t('bqContractOutdated')}`}
      </Text>
      {kind !== 'debit' && (
        <DocumentLinks
          document={documents[kind]}
          label={t(kind === 'terms' ? 'bqTermsRead' : 'bqContractOpen')}
        />
      )}
    </View>
  );
}

interface SigningProps {
  data: BankConsents;
  /** Kept by the section, so that a look away loses no tick. */
  choosing: ReturnType<typeof useConsentChoice>;
  reload: () => Promise<void>;
  onClose: () => void;
}

function SigningPanel({ data, choosing, reload, onClose }: SigningProps) {
  const t = useT();
  const lang = useLanguage();
  const [choice, setChoice] = choosing;

  // The order matters. Closing before the reload would bring the button to sign back for a moment,
  // since the old data still asks for a signature. If the signing throws, neither of the other
  // steps runs and the panel stays open with the error.
  async function sign() {
    await Bank.signConsents({ ...consentBody(data, choice), lang });
    await reload();
    onClose();
  }

  // Three outcomes: changed documents clear the ticks and reload, a failure that is no refusal
  // reloads but leaves the ticks alone, and any other refusal only shows its error.
  const { submit, busy, error } = useSubmit(sign, (reason) => {
    if (consentsStale(reason)) setChoice(NO_CHOICE);
    // The signature may have arrived although no answer did.
    if (consentsStale(reason) || !isRefusal(reason)) void reload();
  });

  return (
    <Panel style={styles.button}>
      <Text style={s.small}>{t('bqContractSignText')}</Text>
      <ConsentChecks data={data} value={choice} onChange={setChoice} />
      {error !== undefined && (
        <Text role="alert" style={[s.error, styles.button]}>
          {errText(t, error)}
        </Text>
      )}
      <BButton
        title={t('bqContractSignBtn')}
        loading={busy}
        disabled={!allChecked(choice)}
        onPress={submit}
        style={styles.button}
      />
      <BButton variant="ghost" title={t('bqCancel')} disabled={busy} onPress={onClose} />
    </Panel>
  );
}

const styles = StyleSheet.create({
  waiting: { marginTop: 20 },
  row: { paddingHorizontal: 14, paddingVertical: 12 },
  missing: { color: B.amberInk },
  button: { marginTop: 12 },
});
