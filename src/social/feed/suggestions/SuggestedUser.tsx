/*
 * Shows suggested people in a carousel, leaving out those who are blocked, dismissed or without a
 * usable photo. Dismissals and the order of the cards live in a visit, which is the feed's when it
 * passes one and otherwise belongs to this mount alone.
 */
import { sortBy } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { blockedMembers } from '@/core/user/blockedMembers';
import { usePack } from '@/i18n/usePack';
import { useKept } from '@/lib/useChanged';
import { useStore } from '@/lib/useStore';
import { feedStrings } from '@/social/feed/feedStrings';

import { Carousel } from './Carousel';
import { createCarouselVisit, type CarouselVisit } from './createCarouselVisit';
import { PersonCard, personCardHeight } from './PersonCard';
import { hasUsablePhoto, type SuggestedPerson } from './SuggestedPerson';

const SEEN = { itemVisiblePercentThreshold: 60, minimumViewTime: 400 };

interface Props {
  data: SuggestedPerson[];
  /** The card spins until it ends. */
  onPressJoin: (userId: string) => Promise<unknown>;
  /** The feed's. With it, the people who were seen are reported. */
  visit?: CarouselVisit;
}

/** People to follow, in random order. */
export function SuggestedUser({ data, onPressJoin, visit }: Props) {
  const strings = usePack(feedStrings);
  // The function itself is passed, so React calls it on the first render only and the same visit
  // lasts as long as the component.
  const [ownVisit] = useState(createCarouselVisit);
  const { dismissedIds, dismiss, placeOf, reporter } = visit ?? ownVisit;
  const dismissed = useStore(dismissedIds);
  // Nothing happens on mount: flush is returned as the cleanup, so ids still waiting for their
  // batch are sent when the row unmounts or the reporter changes.
  useEffect(() => reporter.flush, [reporter]);

  const kept = useKept(blockedMembers, data, ({ id }) => id);
  const shown = kept.filter((person) => hasUsablePhoto(person) && !dismissed.includes(person.id));
  if (shown.length === 0) return null;

  return (
    <Carousel
      title={strings.suggestedForYou}
      height={personCardHeight()}
      data={sortBy(shown, [({ id }) => placeOf(id)])}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <PersonCard key={item.id} person={item} onFollow={onPressJoin} onDismiss={dismiss} />
      )}
      viewabilityConfig={SEEN}
      onViewableItemsChanged={({ viewableItems }) => {
        // The reporter skips ids it has already taken, so the whole visible set can be passed each
        // time.
        if (visit) for (const { item } of viewableItems) reporter.see(item.id);
      }}
    />
  );
}
