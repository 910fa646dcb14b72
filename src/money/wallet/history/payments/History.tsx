/*
 * Shows the member's payments by month, with a name search and a filter sheet. The applied choices
 * live here: `toFilter` turns them into the request, and `usePayHistory` loads the pages and
 * groups them. Search text and assets are not part of that request and only sift rows that are
 * already loaded. The sheet edits a draft of its own and hands it back through `setChoices` on
 * submit.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { matcherFor } from '@/lib/matcherFor';
import { IconButton } from '@/ui/buttons/IconButton';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { counterpartName } from './describeMovement';
import { BLANK_DRAFT, countChoices, isOfAssets, toFilter } from './filter/FilterDraft';
import { Filters } from './filter/Filters';
import { monthSections } from './monthSections';
import { MovementCard } from './MovementCard';
import { payHistoryStrings } from './payHistoryStrings';
import { usePayHistory } from './usePayHistory';

export function History() {
  const strings = usePack(payHistoryStrings);
  const sheet = useSheet();
  const [choices, setChoices] = useState(BLANK_DRAFT);
  const [search, setSearch] = useState('');
  const filter = toFilter(choices);
  // The cards and the name search need the same list number as the request, because a transfer's
  // direction and some names depend on it.
  const list = filter.paymentType;
  const fits = matcherFor(search);
  // The search runs over the name as the card shows it, in the current language, so a member finds
  // a swap by its translated label.
  const { source } = usePayHistory(
    filter,
    (movement) => isOfAssets(movement, choices.assets) && fits(counterpartName(movement, list, strings)),
  );

  return (
    <BrandScreen
      title={strings.title}
      scroll={false}
      right={
        <IconButton
          icon="sliders"
          badge={countChoices(choices)}
          label={strings.filters}
          onPress={sheet.open}
        />
      }
    >
      <SearchInput
        placeholder={strings.searchUser}
        value={search}
        onChangeText={setSearch}
        style={styles.search}
      />
      <PagedList
        source={source}
        topKey={[search.trim(), ...choices.assets].join()}
        search={search}
        empty={<EmptyState icon="list" title={strings.nothingFound} />}
        onEndReachedThreshold={0.5}
        {...monthSections(source.items, (movement) => <MovementCard movement={movement} list={list} />)}
      />
      <Filters
        isVisible={sheet.visible}
        filter={choices}
        onPressSubmit={setChoices}
        onPressCancle={sheet.close}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: 16, marginVertical: 8 } });
