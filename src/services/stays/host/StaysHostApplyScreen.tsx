/*
 * Collects a host's details, documents and two consents, and sends them as a new application or a
 * corrected one. The form starts from the `host` of the route, or blank without one. `useEdits`
 * holds the typed values, `useDocumentPhotos` the picked files, and `useMissing` works out which
 * fields still lack something. On sending, `apply` first fetches the newest state of an existing
 * host and merges it with what was typed, then the screen shows a toast and goes back.
 */
import { pick } from 'es-toolkit';
import { useState } from 'react';

import { useEdits } from '@/core/sending/useEdits';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useDocumentPhotos } from '@/services/kit/useDocumentPhotos';
import type { StayHost } from '@/services/stays/HostApplication';
import { StaysApi } from '@/services/stays/StaysApi';
import { staysStrings } from '@/services/stays/staysStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems, type Problems } from '@/ui/inputs/FieldProblems';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { checkAddress } from './checkAddress';
import { DocRow } from './DocRow';
import { type HostField, HostFields } from './HostFields';
import { hostStrings } from './hostStrings';
import { isCountryCode, useHostProblems } from './useHostProblems';

type HostType = StayHost['hostType'];

/**
 * What each type of host must show. `as const` keeps the literal names, from which `HostDocument`
 * is derived, so a document added here also becomes a kind that can be picked.
 */
const DOCUMENTS = {
  INDIVIDUAL: ['ID_DOCUMENT'],
  BUSINESS: ['ID_DOCUMENT', 'BUSINESS_REG'],
} as const satisfies Record<HostType, readonly string[]>;

type HostDocument = (typeof DOCUMENTS)[HostType][number];

/**
 * The edits, both checkboxes, the photos and the sending all take this same key, so it has to stay
 * one shared value.
 */
const WHAT = ['stay host'];

/**
 * All that is left of `StayHost` is treated as text. A new key there lands in this type, and
 * `formOf` does not compile until it fills it, or the key is excluded here.
 */
type TextName = Exclude<keyof StayHost, 'hostType' | 'status' | 'rejectReason' | 'documents' | 'properties'>;

/**
 * `required` has to agree with `useMissing`, which decides what is reported. The tax number shows
 * the case: it is required for `BUSINESS` in both places, and for `INDIVIDUAL` in neither.
 */
function useFields(hostType: HostType): HostField<TextName>[] {
  const strings = usePack(hostStrings);
  const { searchCity } = usePack(staysStrings);
  return [
    { name: 'legalName', label: strings.legalName, max: 120, required: true },
    { name: 'countryCode', label: strings.countryCode, max: 2, upper: true, required: true },
    {
      name: 'taxId',
      label: strings.taxId,
      max: 32,
      keyboard: 'numbers-and-punctuation',
      upper: true,
      required: hostType === 'BUSINESS',
    },
    { name: 'contactName', label: strings.contactName, max: 120, required: true },
    { name: 'phone', label: strings.phone, max: 32, keyboard: 'phone-pad', required: true },
    { name: 'email', label: strings.email, max: 191, keyboard: 'email-address', required: true },
    { name: 'address', label: strings.street, max: 200, required: true },
    { name: 'city', label: searchCity, max: 120, required: true },
    { name: 'postalCode', label: strings.postalCode, max: 16, keyboard: 'numbers-and-punctuation' },
  ];
}

interface HostForm extends Record<TextName, string> {
  hostType: HostType;
}

/**
 * Absent values become empty strings, so that inputs, `trim` and the merge can count on text.
 * Without a host this gives a blank form of the type `BUSINESS`.
 */
const formOf = (host: StayHost | null | undefined): HostForm => ({
  hostType: host?.hostType ?? 'BUSINESS',
  legalName: host?.legalName ?? '',
  taxId: host?.taxId ?? '',
  countryCode: host?.countryCode ?? '',
  contactName: host?.contactName ?? '',
  phone: host?.phone ?? '',
  email: host?.email ?? '',
  address: host?.address ?? '',
  city: host?.city ?? '',
  postalCode: host?.postalCode ?? '',
});

/**
 * The four parts that are compared as one address. The country belongs to them although its input
 * stands apart from the street.
 */
const addressOf = (form: HostForm) => pick(form, ['address', 'city', 'postalCode', 'countryCode']);

/**
 * Leads from an error code to the field that shows it. Both tax codes end at `taxId`, and
 * `documents` is the name of the frame round the document rows, not of a text.
 */
const FIELDS_BY_CODE = {
  INVALID_COUNTRY: 'countryCode',
  TAX_ID_REQUIRED: 'taxId',
  INVALID_TAX_ID: 'taxId',
  ADDRESS_REQUIRED: 'address',
  MISSING_DOCUMENTS: 'documents',
};

/**
 * Gives a problem for each field that is not ready, and `undefined` for one that is. Texts are
 * trimmed for the test, so a name of three spaces counts as missing. The postal code has no entry
 * because it may stay empty.
 */
function useMissing(texts: Record<TextName, string>, hostType: HostType, hasDocuments: boolean): Problems {
  const { fieldNeeded } = useStrings();
  const errors = usePack(staysStrings);
  const needed = (name: TextName, problem = fieldNeeded) => (texts[name].trim() ? undefined : problem);
  return {
    legalName: needed('legalName'),
    countryCode: isCountryCode(texts.countryCode) ? undefined : errors.err_INVALID_COUNTRY,
    taxId: hostType === 'BUSINESS' ? needed('taxId', errors.err_TAX_ID_REQUIRED) : undefined,
    contactName: needed('contactName'),
    phone: needed('phone'),
    email: needed('email'),
    address: needed('address', errors.err_ADDRESS_REQUIRED),
    city: needed('city', errors.err_ADDRESS_REQUIRED),
    documents: hasDocuments ? undefined : errors.err_MISSING_DOCUMENTS,
  };
}

/** Applies to let places to stay, or corrects an application. */
export function StaysHostApplyScreen() {
  const { host } = useRouteParams(screens.staysHostApply);
  const strings = usePack(hostStrings);
  // The values that the edits are measured from. They are state and not a constant because `apply`
  // may replace the address part later. The initial function runs on the first render only, so a
  // later `host` would not reset the form.
  const [opened, setOpened] = useState(() => formOf(host));
  const { form, change, merge, hear } = useEdits(WHAT, opened);
  // `HostFields` takes strings alone, so the type is split off and changed by its own control.
  const { hostType, ...texts } = form;
  const [isAdult, setAdult] = useTyped(WHAT, false, 'adult');
  const [acceptTerms, setTerms] = useTyped(WHAT, false, 'terms');
  const documents = useDocumentPhotos<HostDocument>(WHAT, { suffix: '-0', quality: 0.75 });
  const { photos } = documents;
  const isOnFile = (kind: HostDocument) => host?.documents.includes(kind) ?? false;
  // A document counts when it was picked now or is on file. A business with `ID_DOCUMENT` on file
  // that picks `BUSINESS_REG` has both. An individual who switches to `BUSINESS` with just the
  // first is incomplete again.
  const hasDocuments = DOCUMENTS[hostType].every((kind) => photos[kind] !== undefined || isOnFile(kind));
  const problems = useHostProblems({
    missing: useMissing(texts, hostType, hasDocuments),
    values: { ...texts, documents: photos },
    fieldsByCode: FIELDS_BY_CODE,
  });

  // The order matters: fetch, check the address, merge, send. If the fetch or the check throws,
  // nothing is sent. A first application has no host, so it skips straight to sending the form as
  // typed.
  async function apply() {
    const now = host && (await StaysApi.newestHost(host));
    const newest = now && formOf(now);
    if (newest)
      checkAddress(
        { opened: addressOf(opened), typed: addressOf(form), newest: addressOf(newest) },
        (address) => setOpened((before) => ({ ...before, ...address })),
      );
    const sent = newest ? merge(form, newest) : form;
    // `hear` gets the form as it was typed, not `sent`, which may hold values merged in from the
    // server.
    return hear(form, StaysApi.apply({ ...sent, isAdult, acceptTerms }, photos));
  }

  const sending = useSubmit(
    async () => {
      // `apply` starts at once, and `whileSending` is given its running promise. The toast waits
      // for both, so a failure never shows it.
      await documents.whileSending(apply());
      toast.show(strings.sent);
    },
    {
      what: WHAT,
      after: [documents.preparing],
      onError: problems.tellFailure,
      onDone: goBack,
    },
  );

  // The button stays disabled until both boxes are ticked. `useFields` is a hook although it is
  // called inside the markup, so it must not come to stand behind a condition. Switching the type
  // changes `hostType` alone and keeps a tax number already typed.
  return (
    <BrandScreen eyebrow="Zwistay" title={strings.applyTitle} contentStyle={styles.content} sending={sending}>
      <Typography>{strings.hostIntro}</Typography>
      <FieldFrame label={strings.hostType}>
        <BrandSegmented
          options={(['BUSINESS', 'INDIVIDUAL'] as const).map((value) => ({
            value,
            label: strings[`ht_${value}`],
          }))}
          value={hostType}
          onChange={(value) => change({ hostType: value })}
        />
      </FieldFrame>
      <FieldProblems value={problems.shown}>
        <HostFields
          fields={useFields(hostType)}
          values={texts}
          onChange={(name, value) => change({ [name]: value })}
        />
        <FieldFrame field="documents" style={styles.documents}>
          {DOCUMENTS[hostType].map((kind) => (
            <DocRow
              key={kind}
              label={strings[`doc_${kind}`]}
              existing={isOnFile(kind)}
              chosen={photos[kind] !== undefined}
              onPick={() => void documents.pick(kind)}
            />
          ))}
        </FieldFrame>
      </FieldProblems>
      <Checkbox label={strings.adultCheck} checked={isAdult} onChange={setAdult} />
      <Checkbox label={strings.truthCheck} checked={acceptTerms} onChange={setTerms} />
      <BigButton
        title={strings.submit}
        disabled={!isAdult || !acceptTerms}
        loading={sending.busy}
        onPress={sending.submit}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14 },
  documents: { gap: 14, marginTop: 0 },
});
