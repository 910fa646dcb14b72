/*
 * Searches members and company pages with one text field and lists both kinds under their own
 * headings. The text belongs to the parent; its trimmed form goes through useFound, which waits
 * for a pause and then calls discover. The outcome decides what stands below the field: a hint
 * without a term, an error with a retry, or the results. Pressing a row opens the member's profile
 * or the company's page.
 */
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { useFound } from '@/lib/useFound';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Icon } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { discover, type Discovered } from './discover';
import { PersonRow } from './PersonRow';

/**
 * In milliseconds. With this pause a quickly typed word costs one search and not one for each
 * letter.
 */
const PAUSE_MS = 180;

interface Props {
  /** Kept by the screen, so that it outlives a look at another tab. */
  query: string;
  onChangeQuery: (query: string) => void;
}

/** One search for members and company pages. */
export function Discover({ query, onChangeQuery }: Props) {
  const strings = useCorvInStrings();
  const term = query.trim();
  // Null means that there is nothing to search for. A field with only spaces trims to an empty
  // term, so it sends no request and keeps the hint.
  const { found, loading, error, retry } = useFound(term || null, PAUSE_MS, (signal) =>
    discover(term, signal),
  );

  // An error hides results that are still held from before, so a failed search is not mistaken for
  // its predecessor's answer.
  return (
    <>
      <SearchInput
        value={query}
        onChangeText={onChangeQuery}
        placeholder={strings.discoverSearch}
        busy={loading}
        style={styles.search}
      />
      <FormScrollView contentContainerStyle={styles.results}>
        {term === '' && (
          <EmptyState icon="compass" title={strings.discoverTab} subtitle={strings.discoverHint} />
        )}
        {error !== undefined && <ErrorState onRetry={retry} />}
        {found && error === undefined && <Results {...found} searching={loading} strings={strings} />}
      </FormScrollView>
    </>
  );
}

interface ResultsProps extends Discovered {
  /**
   * True while a newer answer is awaited and the lists may still be those of an earlier term.
   */
  searching: boolean;
  strings: CorvInStrings;
}

function Results({ people, companies, searching, strings }: ResultsProps) {
  if (people.length === 0 && companies.length === 0) {
    // An empty earlier answer says nothing about the text being searched for now, so "no results"
    // waits until the search is over.
    return searching ? null : <EmptyState icon="search" title={strings.discoverEmpty} />;
  }
  // A heading appears only above a list that has rows. Members and companies are two separate
  // arrays, so a member and a company with the same id do not clash as keys.
  return (
    <>
      {people.length > 0 && <SectionTitle title={strings.peopleSection} />}
      {people.map((person) => (
        <PersonRow key={person.id} person={person} subtitle={person.username && `@${person.username}`} />
      ))}
      {companies.length > 0 && <SectionTitle title={strings.companiesSection} />}
      {companies.map((company) => (
        <CompanyRow key={company.id} company={company} />
      ))}
    </>
  );
}

const SectionTitle = ({ title }: { title: string }) => (
  <Typography role="heading" variant="heading" style={styles.title}>
    {title}
  </Typography>
);

function CompanyRow({ company }: { company: CorvInCompany }) {
  const strings = useCorvInStrings();
  const { id, name, logoUrl, verified, peopleCount, kind } = company;
  // One person gets the singular text; 0 or 5 get the number before the plural. When the count is
  // unknown this text is built but not shown, as the subtitle is then left out.
  const people = peopleCount === 1 ? strings.coPeopleOne : `${peopleCount} ${strings.peopleHere}`;
  // A page without a logo gets a briefcase of the same 48 points, so the titles stay aligned. The
  // kind goes along to the company screen, as schools have texts of their own.
  return (
    <ListRow
      title={verified ? `${name}  ✓` : name}
      subtitle={peopleCount === undefined ? undefined : people}
      leading={
        logoUrl ? (
          <CompanyLogo uri={logoUrl} name={name} size={48} />
        ) : (
          <View style={styles.symbol}>
            <Icon name="briefcase" color={P.mute} />
          </View>
        )
      }
      onPress={() => navigate(screens.corvinCompany, { companyId: id, kind })}
    />
  );
}

const styles = StyleSheet.create({
  search: { margin: 16, marginBottom: 0 },
  results: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 40 },
  title: { marginTop: 18, marginBottom: 4 },
  symbol: {
    width: 48,
    height: 48,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
});
