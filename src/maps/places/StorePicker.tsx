/*
 * Lets a member search for stores and choose one or several. With multi, taps gather stores in
 * local state and the button hands them over together; without it, the first tap calls onDone with
 * a list of one. StorePicker supplies the sheet and its title, while StoreSearch holds the text,
 * the results and the choice. The choice is kept apart from the results, so it survives a change
 * of the search text.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useFound } from '@/lib/useFound';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { type PickedStore, searchStores } from './placesApi';
import { placeStrings } from './placeStrings';
import { StoreLogo } from './StoreLogo';

/** The most stores that one post is tagged with. */
const MAX_TAGGED_STORES = 5;
/**
 * Applies once something is typed. An empty term is passed on without a pause.
 */
const PAUSE_MS = 400;

interface Props {
  visible: boolean;
  /** Several stores, confirmed with a button. Otherwise the first tap chooses. */
  multi?: boolean;
  /**
   * An id is enough here, since matching goes by id alone.
   */
  initial?: readonly (Pick<PickedStore, 'id'> & Partial<PickedStore>)[];
  onClose: () => void;
  /** The sheet stays open until its caller hides it. */
  onDone: (stores: PickedStore[]) => void;
}

export function StorePicker({ visible, onClose, ...choice }: Props) {
  const { plcChatStore } = useStrings();
  const { plcTagStore } = usePack(placeStrings);
  return (
    <Sheet visible={visible} onClose={onClose} title={choice.multi ? plcTagStore : plcChatStore} height="90%">
      <StoreSearch {...choice} />
    </Sheet>
  );
}

function StoreSearch({ multi, initial = [], onDone }: Omit<Props, 'visible' | 'onClose'>) {
  const { Done } = useStrings();
  const strings = usePack(placeStrings);
  const [text, setText] = useState('');
  const term = text.trim();
  const search = useFound(term, term ? PAUSE_MS : 0, () => searchStores(term));
  const { found: items = [], loading, error } = search;
  // The initial stores are read once, when this component mounts, so later changes of the prop
  // have no effect. A store given without a name gets an empty one, which makes it a PickedStore,
  // and that is also how onDone returns it.
  const [chosen, setChosen] = useState(() => initial.map((store) => ({ name: '', ...store })));

  function toggle(store: PickedStore) {
    // The list without this store answers two questions at once. If it is shorter, the store was
    // chosen and is now removed; if not, the store is added at the end, provided there is room.
    // With five chosen, a tap on a sixth changes nothing, but a tap on one of the five still
    // removes it.
    const others = chosen.filter(({ id }) => id !== store.id);
    if (others.length < chosen.length) setChosen(others);
    else if (chosen.length < MAX_TAGGED_STORES) setChosen([...chosen, store]);
  }

  return (
    <>
      <SearchInput
        value={text}
        onChangeText={setText}
        placeholder={strings.plcSearchStores}
        autoCorrect={false}
        returnKeyType="search"
        busy={loading}
      />
      {multi && (
        <View style={styles.bar}>
          <Typography variant="caption" color="mute">
            {fill(strings.plcStoresMax, { n: MAX_TAGGED_STORES })}
            {chosen.length > 0 && ` · ${chosen.length}/${MAX_TAGGED_STORES}`}
          </Typography>
          <BrandButton small title={Done} onPress={() => onDone(chosen)} />
        </View>
      )}
      {error !== undefined && <Typography color="redText">{strings.plcStoresError}</Typography>}
      {items.map((store) => {
        // Compared by id, because a result and an initial store are different objects even when
        // they mean the same store.
        const isChosen = chosen.some(({ id }) => id === store.id);
        // The key is the store's id, so a row keeps its identity when a new search moves it. The
        // trailing icon shows what a tap does: a circle to select, or an arrow to send at once.
        return (
          <ListRow
            key={store.id}
            title={store.name}
            leading={<StoreLogo uri={store.image} />}
            selected={multi && isChosen}
            trailing={isChosen ? undefined : <Icon name={multi ? 'circle' : 'send'} color={P.mute} />}
            onPress={() => (multi ? toggle(store) : onDone([store]))}
          />
        );
      })}
      {items.length === 0 && loading && <LoadingState />}
      {items.length === 0 && !loading && error === undefined && <EmptyState title={strings.plcNoStores} />}
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 8 },
});
