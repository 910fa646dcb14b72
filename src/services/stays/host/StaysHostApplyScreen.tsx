import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useDocumentPhotos } from '@/services/kit/useDocumentPhotos';
import type { StayHost } from '@/services/stays/HostApplication';
import { StaysApi } from '@/services/stays/StaysApi';
import { useStaysErrorText } from '@/services/stays/staysErrors';
import { staysStrings } from '@/services/stays/staysStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { DocRow } from './DocRow';
import { type HostField, HostFields } from './HostFields';
import { hostStrings } from './hostStrings';

type HostType = StayHost['hostType'];

const DOCUMENTS = {
  INDIVIDUAL: ['ID_DOCUMENT'],
  BUSINESS: ['ID_DOCUMENT', 'BUSINESS_REG'],
} as const satisfies Record<HostType, readonly string[]>;

type HostDocument = (typeof DOCUMENTS)[HostType][number];

const WHAT = ['stay host'];

type TextName = Exclude<keyof StayHost, 'hostType' | 'status' | 'rejectReason' | 'documents' | 'properties'>;

function useFields(): HostField<TextName>[] {
  const strings = usePack(hostStrings);
  const { searchCity } = usePack(staysStrings);
  return [
    { name: 'legalName', label: strings.legalName, max: 120 },
    { name: 'countryCode', label: strings.countryCode, max: 2, upper: true },
    { name: 'taxId', label: strings.taxId, max: 32, upper: true },
    { name: 'contactName', label: strings.contactName, max: 120 },
    { name: 'phone', label: strings.phone, max: 32, keyboard: 'phone-pad' },
    { name: 'email', label: strings.email, max: 191, keyboard: 'email-address' },
    { name: 'address', label: strings.street, max: 200 },
    { name: 'city', label: searchCity, max: 120 },
    { name: 'postalCode', label: strings.postalCode, max: 16 },
  ];
}

const textsOf = (host: StayHost | null | undefined): Record<TextName, string> => ({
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

/** Applies to let places to stay, or corrects an application. */
export function StaysHostApplyScreen() {
  const { host } = useRouteParams(screens.staysHostApply);
  const strings = usePack(hostStrings);
  const errorText = useStaysErrorText();
  const [texts, setTexts] = useTyped(WHAT, () => textsOf(host), 'texts');
  const [hostType, setHostType] = useTyped<HostType>(WHAT, host?.hostType ?? 'BUSINESS', 'type');
  const [isAdult, setAdult] = useTyped(WHAT, false, 'adult');
  const [acceptTerms, setTerms] = useTyped(WHAT, false, 'terms');
  const documents = useDocumentPhotos<HostDocument>({ suffix: '-0', quality: 0.75 });

  const sending = useSubmit(
    async () => {
      const fields = { ...texts, hostType, isAdult, acceptTerms };
      await documents.whileSending(StaysApi.apply(fields, documents.photos));
      toast.show(strings.sent);
    },
    {
      what: WHAT,
      after: [documents.preparing],
      onError: (error) => toast.show(errorText(error)),
      onDone: goBack,
    },
  );

  return (
    <BrandScreen eyebrow="Zwistay" title={strings.applyTitle} contentStyle={{ gap: 14 }} sending={sending}>
      <Typography>{strings.hostIntro}</Typography>
      <FieldFrame label={strings.hostType}>
        <BrandSegmented
          options={(['BUSINESS', 'INDIVIDUAL'] as const).map((value) => ({
            value,
            label: strings[`ht_${value}`],
          }))}
          value={hostType}
          onChange={setHostType}
        />
      </FieldFrame>
      <HostFields
        fields={useFields()}
        values={texts}
        onChange={(name, value) => setTexts((now) => ({ ...now, [name]: value }))}
      />
      {DOCUMENTS[hostType].map((kind) => (
        <DocRow
          key={kind}
          label={strings[`doc_${kind}`]}
          existing={host?.documents.includes(kind) ?? false}
          chosen={documents.photos[kind] !== undefined}
          onPick={() => void documents.pick(kind)}
        />
      ))}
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
