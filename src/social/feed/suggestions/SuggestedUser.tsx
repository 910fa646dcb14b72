import { shuffle, sortBy } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { Fennik } from '@/core/api/Fennik';
import { usePack } from '@/i18n/usePack';
import { feedStrings } from '@/social/feed/feedStrings';

import { Carousel } from './Carousel';
import { createSeenReporter } from './createSeenReporter';
import { PERSON_CARD_HEIGHT, PersonCard } from './PersonCard';
import { hasUsablePhoto, type SuggestedPerson } from './SuggestedPerson';

const SEEN = { itemVisiblePercentThreshold: 60, minimumViewTime: 400 };

interface Props {
  data: SuggestedPerson[];
  /** The card spins until it ends. */
  onPressJoin: (userId: string) => Promise<unknown>;
  reportSeen?: boolean;
}

/** People to follow, in random order. */
export function SuggestedUser({ data, onPressJoin, reportSeen = false }: Props) {
  const strings = usePack(feedStrings);
  const [dismissed, setDismissed] = useState<string[]>([]);
  const [reporter] = useState(() => createSeenReporter(Fennik.markSuggestedSeen));
  const [order, setOrder] = useState<string[]>([]);

  // Shuffled only when somebody new comes, so that the cards stay put when one is followed.
  if (data.some(({ id }) => !order.includes(id))) setOrder(shuffle(data.map(({ id }) => id)));

  useEffect(() => reporter.startNewList(), [reporter, order]);
  useEffect(() => reporter.flush, [reporter]);

  const shown = data.filter((person) => hasUsablePhoto(person) && !dismissed.includes(person.id));
  if (shown.length === 0) return null;

  return (
    <Carousel
      title={strings.suggestedForYou}
      height={PERSON_CARD_HEIGHT}
      data={sortBy(shown, [({ id }) => order.indexOf(id)])}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <PersonCard
          key={item.id}
          person={item}
          onFollow={onPressJoin}
          onDismiss={(id) => setDismissed((ids) => [...ids, id])}
        />
      )}
      viewabilityConfig={SEEN}
      onViewableItemsChanged={({ viewableItems }) => {
        if (reportSeen) for (const { item } of viewableItems) reporter.see(item.id);
      }}
    />
  );
}
