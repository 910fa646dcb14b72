/*
 * Works out from a row's index what follows the post there: an ad, a carousel of people, a
 * carousel of reels, or nothing. The people and reels come from the session's stores, and an empty
 * list gives no carousel.
 */
import { AdSlot } from '@/ads/embed/AdSlot';
import { feedAdSlot } from '@/ads/embed/feedAdSlot';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useStore } from '@/lib/useStore';
import { SuggestedReels } from '@/social/feed/suggestions/SuggestedReels';
import { SuggestedUser } from '@/social/feed/suggestions/SuggestedUser';

import { carouselAt } from './carouselAt';
import type { FeedSession } from './FeedSession';

/** The ad and the carousels that are due under the post at `index`. */
export function FeedInserts({
  index,
  session: { feed, suggestions, actions },
}: {
  index: number;
  session: FeedSession;
}) {
  const slot = useAppSelector((state) => feedAdSlot(index, state.appReducer.postList.length));
  const isInView = useStore(feed.state, ({ activeIndex }) => activeIndex === index);
  // People fall under indexes 1, 13 and 25, reels under 7, 19 and 31, so the two never share a
  // post. With ten people, index 13 starts at the fourth: 1 * 3 % 10 is 3.
  const people = carouselAt('people', index, useStore(suggestions.people));
  const reels = carouselAt('reels', index, useStore(suggestions.reels));

  return (
    <>
      {slot !== null && <AdSlot placement="feed" slot={slot} active={isInView} />}
      {people && <SuggestedUser data={people} visit={suggestions.visit} onPressJoin={actions.onPressJoin} />}
      {reels && <SuggestedReels data={reels} onPressHide={suggestions.closeReels} />}
    </>
  );
}
