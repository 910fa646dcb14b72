/*
 * Renders a field that searches members by name and lists the matches below it. The text and the
 * chosen member belong to the parent, while the suggestions and the running search are kept here.
 * An edit clears the parent's choice and outdates the search before it; a pick ends the search,
 * closes the list and reports the member together with the name as text.
 */
import { useState } from 'react';

import { cleanProfileUrl } from '@/core/format/urls';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { usePack } from '@/i18n/usePack';
import { createLatest } from '@/lib/createLatest';
import { getIntenalUser, type InternalUser } from '@/money/banking/getIntenalUser';
import { Avatar } from '@/ui/images/Avatar';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { useRoomBelow } from '@/ui/screen/useRoomBelow';
import { P } from '@/ui/theme/P';

import { payoutStrings } from './payoutStrings';

const SHORTEST_SEARCH = 3;

interface Props {
  text: string;
  editable?: boolean;
  onChangeText: (text: string) => void;
  /** Gets nothing at every edit, so that the field never shows one name while another member is chosen. */
  setInternalSelectedUser: (member: InternalUser | undefined) => void;
}

export function AutocompleteInternalUser({ text, editable, onChangeText, setInternalSelectedUser }: Props) {
  const s = usePack(payoutStrings);
  const dispatch = useAppDispatch();
  const [suggestions, setSuggestions] = useState<InternalUser[]>([]);
  // `useState` gets the function itself and calls it for the first render, so one tracker serves
  // all edits of this field.
  const [latestSearch] = useState(createLatest);
  useRoomBelow(suggestions.length > 0);

  function edit(typed: string) {
    onChangeText(typed);
    setInternalSelectedUser(undefined);
    // Begun before the length check, so that deleting down to two letters also outdates the search
    // under way. Its answer would otherwise refill the list that was just emptied.
    const signal = latestSearch.begin();
    // Typing "li" empties the list. "lia" starts a search and leaves the former suggestions
    // standing until its answer comes.
    if (typed.length < SHORTEST_SEARCH) setSuggestions([]);
    else void dispatch(getIntenalUser(typed, (found) => !signal.aborted && setSuggestions(found)));
  }

  function pick(member: InternalUser) {
    // A search still under way could otherwise open the list again after the choice.
    latestSearch.cancel();
    setSuggestions([]);
    setInternalSelectedUser(member);
    // Goes straight to the parent and not through `edit`, which would clear the member just chosen
    // and search for the name.
    onChangeText(member.username);
  }

  return (
    <View>
      <BrandInput
        placeholder={s.enterUserId}
        autoCapitalize="none"
        autoCorrect={false}
        editable={editable}
        value={text}
        onChangeText={edit}
        style={styles.field}
      />
      {suggestions.length > 0 && (
        <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.suggestions}>
          {suggestions.map((member) => (
            <ListRow
              key={member.id}
              leading={
                <Avatar uri={cleanProfileUrl(member.avatarUrl) || member.avatarThumbnailUrl} size={28} />
              }
              title={member.username}
              onPress={() => pick(member)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 0 },
  suggestions: {
    maxHeight: 150,
    marginTop: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
});
