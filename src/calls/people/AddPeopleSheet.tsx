/*
 * Lets the member search for people, tick them and ask them in one request. Typed text becomes the
 * query after a delay, the query goes to `load`, and a tap moves a person in or out of the chosen
 * ones, who outlive a change of query. Submitting sends their ids and turns the resulting count
 * into a toast. When a request fails without a refusal, the people are looked up again, as their
 * marks may show that it went through.
 */
import { useState } from 'react';

import { isRefusal } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import type { Candidate } from './Candidate';
import { CandidateRow } from './CandidateRow';
import { peopleStrings } from './peopleStrings';

/**
 * `actionN` and `sent` are filled with the number as `n`. `sentOne` is for exactly one person,
 * `none` for zero.
 */
export interface AddPeopleLabels {
  title: string;
  invited: string;
  action: string;
  actionN: string;
  max: string;
  sentOne: string;
  sent: string;
  none: string;
  shareLink?: string;
}

interface Props {
  visible: boolean;
  /** A change loads the people again. */
  reloadKey: string;
  /** The most people at a time. */
  max: number;
  labels: AddPeopleLabels;
  /**
   * Gets '' for the suggestions, and a username when a lost answer is looked into. `invited` has
   * to be up to date then, or people who were asked go uncounted.
   */
  load: (query: string) => Promise<Candidate[]>;
  /** Answers how many people were really asked. */
  submit: (userIds: string[]) => Promise<number>;
  errorText: (error: unknown) => string;
  onClose: () => void;
  /** Once the sheet has left the screen. */
  onHidden: () => void;
  onShareLink?: () => void;
}

const MAX_QUERY_LENGTH = 50;
const SEARCH_DELAY_MS = 300;

/** People to search for, tick and ask all at once. */
export function AddPeopleSheet({ visible, onClose, onHidden, ...props }: Props) {
  // A new key for an opening remounts `People`, which drops the text, the ticks and the doubt of
  // the one before.
  const openingKey = useOpeningKey(visible);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      onHidden={onHidden}
      title={props.labels.title}
      height="80%"
      scroll={false}
    >
      <People key={openingKey} onClose={onClose} {...props} />
    </Sheet>
  );
}

function People({
  reloadKey,
  max,
  labels,
  load,
  submit,
  errorText,
  onClose,
  onShareLink,
}: Omit<Props, 'visible' | 'onHidden'>) {
  const strings = usePack(peopleStrings);
  const isHere = useIsMounted();
  const [text, setText] = useState('');
  // Keeps each person as they were when ticked, so `invited` is the mark from before the request,
  // and somebody outside the present results stays chosen.
  const [chosen, setChosen] = useState<ReadonlyMap<string, Candidate>>(new Map());
  /** An earlier try got no answer, and may have asked some of them. */
  const [isUnsure, setIsUnsure] = useState(false);
  const typed = text.trim();
  const settled = useDebouncedValue(typed, SEARCH_DELAY_MS);
  // An emptied field shows the suggestions at once.
  const query = typed && settled;
  const people = useLoad([reloadKey, query], () => load(query));
  // While the delay runs, say with 'liam' typed and 'li' settled, the spinner replaces results
  // that no longer fit the text.
  const isSearching = people.status === 'loading' || typed !== query;

  const sending = useSubmit(
    async () => {
      // The mark of those who were asked before says nothing.
      const fresh = [...chosen.values()].filter(({ invited }) => !invited);
      const added = await submit([...chosen.keys()]).catch(async (error: unknown) => {
        // Without an answer they may have been asked all the same, and are marked then.
        if (isRefusal(error)) throw error;
        // A failed look counts as nobody, so the member sees the error of the request itself.
        const asked = await countAsked(fresh).catch(() => 0);
        // Without an earlier doubt, any new mark is put down to this try. After an unsure one, 1
        // of 2 may be the earlier try's work, so only 2 of 2 will do.
        if (asked > 0 && (!isUnsure || asked === fresh.length)) return asked;
        setIsUnsure(true);
        throw error;
      });
      // Nobody is asked twice.
      const count = added === 0 && isUnsure ? await countAsked(fresh) : added;
      toast.show(count === 1 ? labels.sentOne : count > 1 ? fill(labels.sent, { n: count }) : labels.none);
      // The sheet may have been opened anew since.
      if (count > 0 && isHere()) onClose();
    },
    (error) => toast.show(errorText(error), toast.LONG),
  );

  // Looks everybody up by username but matches by id, since a search may bring others too. `lists`
  // keeps the order of `wanted`, so the index pairs them. One failed load fails the whole count.
  async function countAsked(wanted: Candidate[]) {
    const lists = await Promise.all(wanted.map(({ username }) => load(username)));
    return wanted.filter(({ id }, index) => lists[index]?.some((one) => one.id === id && one.invited)).length;
  }

  // Works on a copy, as React would not render again for the same map. `delete` tells whether the
  // person was ticked, so unticking works at the limit too. With a `max` of 7 the eighth gets the
  // toast.
  function toggle(person: Candidate) {
    const next = new Map(chosen);
    if (next.delete(person.id)) return setChosen(next);
    if (next.size >= max) return toast.show(labels.max);
    setChosen(next.set(person.id, person));
  }

  const found = people.data ?? [];
  // A failure comes first, even over people still in `data`, whom the list below does not show
  // then.
  const notice = people.failure ? errorText(people.failure) : typed ? strings.noResults : strings.empty;

  return (
    <View style={styles.body}>
      <SearchInput
        value={text}
        onChangeText={(next) => setText(next.slice(0, MAX_QUERY_LENGTH))}
        placeholder={strings.search}
      />
      {isSearching ? (
        <View style={styles.middle}>
          <ActivityIndicator color={P.red} />
        </View>
      ) : found.length === 0 || people.failure ? (
        <View style={styles.middle}>
          <Typography color="mute" center>
            {notice}
          </Typography>
        </View>
      ) : (
        <View style={styles.list}>
          <FlashList
            data={found}
            extraData={chosen}
            keyExtractor={({ id }) => id}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <CandidateRow
                person={item}
                invitedText={labels.invited}
                selected={chosen.has(item.id)}
                onPress={toggle}
              />
            )}
          />
        </View>
      )}
      <BrandButton
        title={chosen.size > 0 ? fill(labels.actionN, { n: chosen.size }) : labels.action}
        disabled={chosen.size === 0}
        loading={sending.busy}
        onPress={sending.submit}
      />
      {onShareLink && (
        <ListRow title={labels.shareLink ?? ''} leading={<Icon name="link" />} onPress={onShareLink} />
      )}
    </View>
  );
}

/**
 * Spinner, notice and list stretch over the same space, so the button below keeps its place.
 */
const styles = StyleSheet.create({
  body: { flex: 1, gap: 12, paddingHorizontal: 16, paddingBottom: 8 },
  middle: { flex: 1, justifyContent: 'center', padding: 24 },
  list: { flex: 1 },
});
