/*
 * Shows one organisation's page, found by the id in the route. useCompanyPage supplies the page,
 * the people and the ways to reload or replace them, and the screen chooses between a "not found"
 * state, the loading states and the body. The body is a list of people with CompanyHeader on top.
 * Those who may manage the page also get an edit button, and what they save is put back into the
 * same source, so the header and the list show it.
 */
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import type { CorvInCompany, OrganisationKind } from '@/jobs/client/CorvInCompany';
import { stringsForKind, useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { PersonRow } from '@/jobs/network/PersonRow';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IconButton } from '@/ui/buttons/IconButton';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { CompanyHeader } from './CompanyHeader';
import { EditSheet } from './EditSheet';
import { type CompanyPage, useCompanyPage } from './useCompanyPage';

/**
 * The HTTP status for something that does not exist.
 */
const NOT_FOUND = 404;

/** The page of a company or a school. */
export function CorvInCompanyScreen() {
  const { companyId, kind: askedKind } = useRouteParams(screens.corvinCompany);
  const company = useCompanyPage(companyId);
  const { data, status, error } = company.page;
  // The loaded page has the last word on its kind. Until it arrives, the kind from the route picks
  // the wording, so a school opened as one is titled as a school from the start.
  const kind = data?.kind ?? askedKind;
  const strings = stringsForKind(useCorvInStrings(), kind);
  const [isEditing, setEditing] = useState(false);
  // A missing page gets its own message. Any other failure, such as a lost connection, is left to
  // Loaded.
  const isMissing = status === 'failed' && readFailure(error).status === NOT_FOUND;

  return (
    <BrandScreen
      title={strings.coTitle}
      scroll={false}
      right={
        data?.canManage && (
          <IconButton icon="edit-2" label={strings.coEditTitle} onPress={() => setEditing(true)} />
        )
      }
    >
      {isMissing ? (
        <EmptyState icon="briefcase" title={strings.coNotFound} />
      ) : (
        <Loaded source={company.page}>
          {(loaded) => <CompanyBody company={loaded} kind={kind} source={company} />}
        </Loaded>
      )}
      {data && isEditing && (
        <EditSheet
          strings={strings}
          company={data}
          onClose={() => setEditing(false)}
          onSaved={(saved) => {
            // Puts the saved version into the source before the sheet closes, so the page behind
            // it already has the new facts.
            company.takePage(saved);
            setEditing(false);
          }}
        />
      )}
    </BrandScreen>
  );
}

interface BodyProps {
  /**
   * The loaded page is passed apart from the source, because the source's own data may still be
   * undefined.
   */
  company: CorvInCompany;
  kind?: OrganisationKind;
  source: CompanyPage;
}

/** The people are the rows of a list, and all the rest of the page stands above them. */
function CompanyBody({ company, kind, source }: BodyProps) {
  // The body is given the kind and not the wording, so it picks the strings again by the same rule
  // as the screen.
  const strings = stringsForKind(useCorvInStrings(), kind);
  // The header is part of the list and scrolls with the rows. That is why the screen around it has
  // its own scrolling turned off.
  return (
    <PagedList
      source={source.people}
      onRefresh={source.reload}
      header={<CompanyHeader company={company} strings={strings} source={source} />}
      empty={<Typography color="mute">{strings.coNoPeople}</Typography>}
      renderItem={({ item }) => <PersonRow person={item} subtitle={item.headline} chevron />}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The padding is on the list's content, so the header and the rows share the same margins.
 */
const styles = StyleSheet.create({ list: { padding: 16 } });
