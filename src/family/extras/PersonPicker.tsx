/*
 * Lets a person be found by typing, or shows the one already picked with a button that clears the
 * pick. The caller holds both the person and the text. Typing changes the text at once, the
 * debounced and trimmed term starts the search, and a press on a result hands that person back.
 */
import { useStrings } from '@/i18n/useStrings';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { View } from '@/ui/primitives';
import { useRoomBelow } from '@/ui/screen/useRoomBelow';

import { PersonLine } from './PersonLine';
import type { PersonRef } from './PersonRef';
import { searchPeople } from './searchPeople';

const PAUSE_MS = 350;
const SHOWN = 6;

interface Props {
  value: PersonRef | undefined;
  onPick: (person: PersonRef | undefined) => void;
  placeholder: string;
  /** The typed text, and what sets it: a form asks for somebody who is looked for, and not picked yet. */
  search: readonly [string, (text: string) => void];
}

/** Finds a member as one types. A failed search finds nobody. */
export function PersonPicker({ value, onPick, placeholder, search: [text, setText] }: Props) {
  const common = useStrings();
  const term = useDebouncedValue(text, PAUSE_MS).trim();
  // A null key asks nothing, so a text of blanks starts no search. Until data arrives, the list is
  // empty.
  const { data: found = [] } = useLoad(term ? [term] : null, (signal) => searchPeople(term, signal));
  useRoomBelow(!value && found.length > 0);

  if (value) {
    return (
      <PersonLine
        person={value}
        action={<IconButton icon="x" label={common.clear} onPress={() => onPick(undefined)} />}
      />
    );
  }
  // The results depend on the text as typed and not on the debounced term, so emptying the field
  // hides them without waiting out the 350 ms.
  return (
    <View>
      <BrandField
        label={placeholder}
        value={text}
        onChangeText={setText}
        autoCapitalize="none"
        autoCorrect={false}
      />
      {text.trim()
        ? found.slice(0, SHOWN).map((person) => (
            <PersonLine
              key={person.id}
              person={person}
              size={30}
              onPress={() => {
                // The text is emptied along with the pick, so the field is blank if the person is
                // cleared later.
                setText('');
                onPick(person);
              }}
            />
          ))
        : null}
    </View>
  );
}
