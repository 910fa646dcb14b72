/*
 * Turns typed text into a search, a picked candidate and finally a new team member. The query is
 * cleaned and debounced before it becomes a load key, and picking somebody stops the search.
 * Adding resets both states and then calls onAdded, which also runs after a failure.
 */
import { useState } from 'react';

import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { showAlert } from '@/platform/alert';
import { StoreTeam } from '@/seller/team/StoreTeam';
import { teamError } from '@/seller/team/teamError';
import type { TeamCandidate, TeamRole } from '@/seller/team/teamRecords';
import { teamTexts } from '@/seller/team/teamTexts';

const PAUSE_MS = 300;
const MIN_LENGTH = 2;

interface Options {
  storeId: string;
  role: TeamRole;
  onAdded: () => Promise<void>;
}

/** Finds somebody by name or handle, and adds them to the store's team. */
export function useNewMember({ storeId, role, onAdded }: Options) {
  const [query, setQuery] = useState('');
  const [picked, setPicked] = useState<TeamCandidate>();

  const term = query.trim().replace(/^@/, '');
  const settled = useDebouncedValue(term, PAUSE_MS);
  const isAsked = !picked && term.length >= MIN_LENGTH;
  const isStill = term === settled;
  // A null key means no request. Waiting until the term equals its debounced copy keeps half-typed
  // words from being asked for.
  const found = useLoad(isAsked && isStill ? [storeId, term] : null, (signal) =>
    StoreTeam.searchUsers(storeId, term, signal),
  );

  const { submit, busy } = useSubmit(
    async () => {
      if (!picked) return;
      await StoreTeam.add(storeId, picked.username ?? query, role, picked.userId);
      setQuery('');
      setPicked(undefined);
      await onAdded();
    },
    (error) => {
      showAlert({ title: teamTexts.in('en').notAdded, message: teamError(error) });
      // They may be in it by now, also by another phone, which the team then shows.
      void onAdded();
    },
  );

  return {
    query,
    setQuery,
    picked,
    setPicked,
    found,
    isSearching: isAsked && (!isStill || found.status === 'loading'),
    add: submit,
    busy,
  };
}
