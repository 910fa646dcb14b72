/*
 * Lets a member name an organisation either as plain text or as a link to its page. While nothing
 * is linked, the typed name feeds a search, and choosing a result or creating a page hands the
 * linked value to onChange. Once a page is linked, a row takes the place of the input, and
 * unlinking it brings the input back with the name still in it. The value itself is held by the
 * caller.
 */
import { dotted } from '@/core/format/dotted';
import { isRefusal } from '@/core/http/readFailure';
import { useLanguage } from '@/i18n/appLanguage';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInCompany, OrganisationKind } from '@/jobs/client/CorvInCompany';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import { corvinErrorText } from '@/jobs/kit/corvinErrorText';
import { stringsForKind, useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { countryLabel } from '@/news/embed/countryLabel';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame, type FieldFrameProps } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { type LinkedOrganisation, type Organisation, organisationOf } from './Organisation';
import { OrganisationResults } from './OrganisationResults';
import { useOrganisationSearch } from './useOrganisationSearch';

interface Props extends Pick<FieldFrameProps, 'required' | 'field'> {
  label: string;
  placeholder: string;
  maxLength: number;
  kind?: OrganisationKind;
  /**
   * The field keeps no copy of its own, so a choice shows only after onChange has led to a new
   * value here.
   */
  value: Organisation;
  onChange: (value: Organisation) => void;
  /** Offers to make a page of a name that none has, in this country if it is known. */
  create?: { country?: string };
}

/** A company or a school: its page once one is chosen, until then the typed name with the pages that it finds. */
export function OrganisationField({ label, value, onChange, kind, ...typed }: Props) {
  const { text, linked } = value;
  // Split into two components so that the search runs only while no page is linked.
  if (!linked)
    return <TypedOrganisation label={label} value={value} onChange={onChange} kind={kind} {...typed} />;
  return (
    <FieldFrame label={label} required={typed.required}>
      <LinkedPage page={linked} kind={kind} onUnlink={() => onChange({ text })} />
    </FieldFrame>
  );
}

function TypedOrganisation({ kind, value, onChange, create, ...field }: Props) {
  const strings = stringsForKind(useCorvInStrings(), kind);
  // Search and creation use the trimmed name, so " Acme " becomes "Acme", while the input keeps
  // the blanks as typed.
  const name = value.text.trim();
  const { found, isNew, searching, searchAgain, findMissed } = useOrganisationSearch(name, kind);
  // Replaces the typed text with the page's own name, besides linking it.
  const link = (page: CorvInCompany) => onChange(organisationOf(page));
  // Asked after the waiting below, as the field may be gone by then.
  const isHere = useIsMounted();
  const { submit: makePage, busy } = useSubmit(
    async () => {
      // Looks for an existing page once more and creates one only if that finds none; creating
      // right away could make a second page of the same name.
      const page =
        (await findMissed()) ?? (await CorvIn.createCompany({ name, country: create?.country, kind }));
      // A form that was left would be found again as it stood before, with the page in it.
      if (isHere()) link(page);
    },
    (error) => {
      // The value is left as it is after a failure, so the name is still there for another try.
      toast.show(corvinErrorText(strings, error));
      // Without an answer the page may have been made, and is then found.
      if (!isRefusal(error)) void searchAgain();
    },
  );

  return (
    <View>
      <BrandField
        {...field}
        value={value.text}
        onChangeText={(text) => onChange({ text })}
        autoCorrect={false}
        // The page on its way would replace what is typed meanwhile.
        editable={!busy}
      />
      <OrganisationResults
        strings={strings}
        found={found}
        searching={searching}
        onLink={link}
        offer={create && (isNew || busy) ? { name, busy, onCreate: makePage } : undefined}
      />
    </View>
  );
}

interface LinkedProps {
  page: LinkedOrganisation;
  kind?: OrganisationKind;
  onUnlink: () => void;
}

/**
 * Pressing the row opens the organisation's page and leaves the value alone; only the x changes
 * it.
 */
function LinkedPage({ page, kind, onUnlink }: LinkedProps) {
  const strings = stringsForKind(useCorvInStrings(), kind);
  const language = useLanguage();
  const { id, name, logoUrl, country, verified } = page;
  return (
    <ListRow
      title={verified ? `${name} ✓` : name}
      subtitle={dotted(countryLabel(country, language), strings.coLinkedHint)}
      leading={<CompanyLogo uri={logoUrl} name={name} />}
      accessibilityLabel={kind === 'school' ? strings.scOpenPage : undefined}
      onPress={() => navigate(screens.corvinCompany, { companyId: id, kind })}
      action={<IconButton icon="x" label={strings.coUnlink} onPress={onUnlink} />}
      style={styles.linked}
    />
  );
}

const styles = StyleSheet.create({
  linked: {
    paddingStart: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
});
