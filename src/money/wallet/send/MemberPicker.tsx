/*
 * Lets the sender search for a member and hands the choice to the parent through `onPick`. Typed
 * text is cleaned and debounced into a query, the query loads hits, and a press on a hit picks it.
 * The parent owns the choice: with `picked` set, the search gives way to that member's row, whose
 * button clears it again.
 */
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { sameId } from '@/lib/sameId';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { useRoomBelow } from '@/ui/screen/useRoomBelow';

import { sendStrings } from './sendStrings';
import { MIN_QUERY_LENGTH, searchUsersByUsername, type UserSearchHit } from './transferApi';

const SEARCH_DELAY_MS = 300;
const MAX_SHOWN = 6;

interface Props {
  label: string;
  picked: UserSearchHit | undefined;
  onPick: (member: UserSearchHit | undefined) => void;
}

const rowOf = ({ username, avatarUrl }: UserSearchHit) => ({
  title: `@${username}`,
  leading: <InitialAvatar uri={avatarUrl} name={username} size={36} />,
});

/** Finds another member by username. */
export function MemberPicker({ label, picked, onPick }: Props) {
  const strings = usePack(sendStrings);
  const myId = useCurrentUser()?.id;
  const [typed, setTyped] = useState('');
  const query = useDebouncedValue(typed.trim().replace(/^@/, ''), SEARCH_DELAY_MS);
  // The query is part of the key, so answers to different queries stay apart. One that is too
  // short resolves to an empty list without a request.
  const { data, status } = useLoad(['member-search', query], () => searchUsersByUsername(query));
  // Removes the sender before cutting, so that their own account does not use up one of the six
  // places.
  const hits = data?.filter(({ id }) => !sameId(id, myId)).slice(0, MAX_SHOWN) ?? [];
  // A hook, so it must stay above the early return for a picked member.
  useRoomBelow(!picked && hits.length > 0);

  if (picked) {
    return (
      <FieldFrame label={label} style={styles.frame}>
        <Card style={styles.card}>
          <ListRow
            {...rowOf(picked)}
            action={<TextButton title={strings.change} onPress={() => onPick(undefined)} />}
          />
        </Card>
      </FieldFrame>
    );
  }

  // A query of one letter is also ready with no hits, but nobody was searched for, so the length
  // is checked too.
  const hasNoMatch = status === 'ready' && query.length >= MIN_QUERY_LENGTH && hits.length === 0;
  return (
    <FieldFrame
      label={label}
      hint={hasNoMatch ? strings.noMatch : undefined}
      error={status === 'failed' ? strings.searchFailed : undefined}
      style={styles.frame}
    >
      <SearchInput
        placeholder={strings.searchUsername}
        value={typed}
        onChangeText={setTyped}
        busy={status === 'loading'}
      />
      {hits.length > 0 && (
        <Card style={[styles.card, styles.hits]}>
          {hits.map((hit) => (
            <ListRow key={hit.id} {...rowOf(hit)} onPress={() => onPick(hit)} />
          ))}
        </Card>
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: 0 },
  card: { paddingVertical: 2 },
  hits: { marginTop: 8 },
});
