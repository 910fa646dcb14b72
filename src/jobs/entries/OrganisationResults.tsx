/*
 * Shows what the search for a typed organisation has to offer, without any state of its own. Found
 * pages come first, then the offer to create one, and a searching row stands in only while there
 * is neither. A press is passed on to the caller, and while a page is being created the rows are
 * disabled, so that no other choice can cross it.
 */
import type { ReactNode } from 'react';

import { dotted } from '@/core/format/dotted';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { CompanyLogo } from '@/jobs/kit/CompanyLogo';
import type { CorvInStrings } from '@/jobs/kit/corvinStrings';
import { countryLabel } from '@/news/embed/countryLabel';
import { Icon } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

/**
 * Plus sign and spinner sit in a box of this one size, so the row's text does not move when one
 * replaces the other.
 */
const ICON_BOX = 44;

interface Props {
  strings: CorvInStrings;
  found: CorvInCompany[];
  searching: boolean;
  onLink: (page: CorvInCompany) => void;
  /** To make a page of the typed name. */
  offer?: { name: string; busy: boolean; onCreate: () => void };
}

/** The panel under the typed name of an organisation. */
export function OrganisationResults({ strings, found, searching, onLink, offer }: Props) {
  const language = useLanguage();
  // Gives the singular for 1 and fills in the number from 2 on, while 0 and an unknown count both
  // give undefined, so that no count is shown.
  const peopleText = (n?: number) =>
    n === 1 ? strings.coPeopleOne : n ? fill(strings.coPeopleN, { n }) : undefined;

  // Avoids an empty bordered panel under the input when there is nothing to list, to offer or to
  // wait for.
  if (found.length === 0 && !offer && !searching) return null;
  return (
    <View style={styles.panel}>
      {found.map((page) => (
        <ListRow
          key={page.id}
          title={page.name}
          subtitle={dotted(countryLabel(page.country, language), page.industry, peopleText(page.peopleCount))}
          subtitleLines={1}
          badges={page.verified && <Tag label={strings.coVerified} tone="success" icon="check" />}
          leading={<CompanyLogo uri={page.logoUrl} name={page.name} />}
          disabled={offer?.busy}
          onPress={() => onLink(page)}
        />
      ))}
      {offer && (
        <ListRow
          title={fill(strings.coCreate, { name: offer.name })}
          subtitle={offer.busy ? strings.coCreating : strings.coCreateSub}
          leading={<Mark>{offer.busy ? <Spinner /> : <Icon name="plus" color={P.info} />}</Mark>}
          disabled={offer.busy}
          onPress={offer.onCreate}
        />
      )}
      {searching && found.length === 0 && !offer && (
        <ListRow title={strings.coSearching} leading={<Mark>{<Spinner />}</Mark>} />
      )}
    </View>
  );
}

const Mark = ({ children }: { children: ReactNode }) => <View style={styles.mark}>{children}</View>;
/**
 * Hidden from screen readers, because the row beside it already says in words what is going on.
 */
const Spinner = () => <ActivityIndicator aria-hidden />;

const styles = StyleSheet.create({
  panel: {
    marginTop: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  mark: { width: ICON_BOX, height: ICON_BOX, alignItems: 'center', justifyContent: 'center' },
});
