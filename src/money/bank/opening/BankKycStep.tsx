/*
 * Asks for the type of identity document and then shows an upload slot for each picture that this
 * type needs. All state belongs to the check passed in: choosing a type sets it there, and the
 * slots read from it and add files to it. This step itself only decides between waiting, retrying
 * and the form.
 */
import { DOCUMENT_TYPES, type DocumentType, kycKindsFor } from '@/money/bank/client/BankKyc';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { Pill } from '@/money/bank/kit/Pill';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { type BankKey, useT } from '@/money/bank/kit/useT';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

import { KycSlot } from './KycSlot';
import type { IdentityCheck } from './useIdentityCheck';

/**
 * A full Record, so a document type added to the client without a label here fails to compile.
 */
const LABELS: Record<DocumentType, BankKey> = {
  id_card: 'bqKycIdCard',
  passport: 'bqKycPassport',
  driving_licence: 'bqKycLicence',
};

/** The part of the opening form that takes the identity document and the selfie. */
export function BankKycStep({ check }: { check: IdentityCheck }) {
  const t = useT();
  // The chosen type determines the slots through kycKindsFor. They are keyed by kind, so one that
  // both the old and the new type need stays mounted when the type changes.
  const { kyc, docType, setDocType } = check;

  // Loading is tested before failure, so pressing retry shows the spinner as soon as the check
  // reports loading, even if the failure is still set.
  if (check.isLoading) return <ActivityIndicator color={B.mute} style={styles.waiting} />;
  if (check.hasFailed) return <BButton variant="ghost" title={t('bqRetry')} onPress={check.reload} />;
  // Also narrows kyc for the slots below, which require it.
  if (!kyc) return null;

  return (
    <View>
      <SectionTitle>{t('bqKycTitle')}</SectionTitle>
      <Text style={s.p}>{t('bqKycText')}</Text>
      <Text style={[s.small, styles.label]}>{t('bqKycDocType')}</Text>
      <View style={styles.types}>
        {DOCUMENT_TYPES.map((type) => (
          <Pill
            key={type}
            label={t(LABELS[type])}
            active={type === docType}
            onPress={() => setDocType(type)}
          />
        ))}
      </View>
      {kycKindsFor(docType).map((kind) => (
        <KycSlot key={kind} kind={kind} kyc={kyc} check={check} />
      ))}
      <View style={styles.privacy}>
        <Icon name="lock" size={13} color={B.mute} />
        <Text style={[s.small, s.grow]}>{`${t('bqKycPrivacy')} · ${t('bqKycFormats')}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { marginTop: 24 },
  label: { marginTop: 14, marginBottom: 8 },
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  privacy: { flexDirection: 'row', gap: 8, marginTop: 12 },
});
