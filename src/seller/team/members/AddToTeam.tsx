/*
 * Lets a store's owner or manager find a person, pick them and add them to the team. `picked`
 * decides which of two views is shown: the search with its results, or the chosen person with a
 * button that leads back to it. `useNewMember` holds the query, the pick and the request, while
 * the role is settled here and passed to it.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { PersonRow } from '@/seller/team/PersonRow';
import type { TeamRole } from '@/seller/team/teamRecords';
import { teamTexts } from '@/seller/team/teamTexts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { useRoomBelow } from '@/ui/screen/useRoomBelow';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { useNewMember } from './useNewMember';

/**
 * The order here is the order of the segments. `as const` keeps the exact values, so each can
 * serve as a key into the strings.
 */
const ROLES = ['MANAGER', 'SELLER'] as const;

interface Props {
  storeId: string;
  /** Only the owner chooses the role; who a Manager adds is a Seller. */
  isOwner: boolean;
  onAdded: () => Promise<void>;
}

export function AddToTeam({ storeId, isOwner, onAdded }: Props) {
  const strings = usePack(teamTexts);
  const [chosenRole, setChosenRole] = useState<TeamRole>('SELLER');
  // Worked out at every render and not stored, so if `isOwner` turns false the role falls back to
  // SELLER whatever was chosen before. The caption, the button's title and the request all follow
  // this value and not `chosenRole`.
  const role = isOwner ? chosenRole : 'SELLER';
  const { query, setQuery, picked, setPicked, found, isSearching, add, busy } = useNewMember({
    storeId,
    role,
    onAdded,
  });
  // True only while there are results to show: not once somebody is picked, and not for a list
  // that is empty or has not come yet.
  useRoomBelow(!picked && Boolean(found.data?.length));

  // Before any search `found.data` is undefined, which fails both length checks, so neither the
  // results nor the text for no user appears; that text needs a real answer with nobody in it.
  // While the request runs, the button that drops the picked person is disabled, so the card goes
  // on showing who is being added. The add button stays disabled until somebody is picked.
  return (
    <View style={styles.section}>
      <Typography role="heading" variant="heading">
        {strings.addToTeam}
      </Typography>
      {picked ? (
        <Card>
          <PersonRow
            person={picked}
            noUsername="—"
            action={
              <IconButton
                icon="x"
                label={strings.changePerson}
                disabled={busy}
                onPress={() => setPicked(undefined)}
              />
            }
          />
        </Card>
      ) : (
        <>
          <SearchInput
            placeholder={strings.search}
            value={query}
            onChangeText={setQuery}
            busy={isSearching}
          />
          {found.status === 'failed' && <ErrorState onRetry={found.reload} />}
          {found.data?.length === 0 && <Typography color="mute">{strings.noUser}</Typography>}
          {found.data && found.data.length > 0 && (
            <Card>
              {found.data.map((person) => (
                <PersonRow
                  key={person.userId}
                  person={person}
                  noUsername="—"
                  trailing={<Icon name="plus" color={P.redText} />}
                  onPress={() => setPicked(person)}
                />
              ))}
            </Card>
          )}
        </>
      )}
      {isOwner && (
        <BrandSegmented
          options={ROLES.map((value) => ({ value, label: strings[value] }))}
          value={chosenRole}
          onChange={setChosenRole}
        />
      )}
      <Typography variant="caption" color="mute">
        {role === 'MANAGER' ? strings.managerRights : strings.sellerRights}
      </Typography>
      <BrandButton
        title={fill(strings.addAs, { role: strings[role] })}
        disabled={!picked}
        loading={busy}
        onPress={add}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12 } });
