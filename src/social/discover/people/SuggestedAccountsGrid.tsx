/*
 * Offers suggested members in a grid of three columns. The fetch keeps those with a usable photo
 * and mixes their order; the component then leaves out blocked members and sizes the tiles from
 * the window's width. With nobody to show, the whole block is absent, its title included.
 */
import { shuffle } from 'es-toolkit';
import { useWindowDimensions } from 'react-native';

import { Fennik } from '@/core/api/Fennik';
import { blockedMembers } from '@/core/user/blockedMembers';
import { readUser } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { useKept } from '@/lib/useChanged';
import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { SectionTitle } from '@/social/discover/SectionTitle';
import { feedStrings } from '@/social/feed/feedStrings';
import { hasUsablePhoto } from '@/social/feed/suggestions/SuggestedPerson';
import { openProfile } from '@/social/post/postNavigation';
import { StyleSheet, View } from '@/ui/primitives';

import { PersonTile } from './PersonTile';

const LIMIT = 30;
const GUTTER = 16;
const GAP = 6;

async function fetchPeopleWithPhotos() {
  const answer = await Fennik.getSuggestedUser({ isDashboard: true, page: 1, limit: LIMIT });
  // The thumbnail is judged first and the full photo only when there is no thumbnail. With
  // neither, the check gets an empty address.
  const people = readList(readRecord(unwrapData(answer)).users, readUser).filter((person) =>
    hasUsablePhoto({ photoUrl: (person.avatarThumbnailUrl ?? person.avatarUrl ?? '').trim() }),
  );
  // Mixed once per fetch and not while rendering, so tiles keep their places when the grid renders
  // again.
  return shuffle(people).slice(0, LIMIT);
}

/** Members to follow, as photo tiles. `onOpen` runs just before a profile opens. */
export function SuggestedAccountsGrid({ onOpen }: { onOpen?: () => void }) {
  const strings = usePack(feedStrings);
  // Two gutters and the two gaps between three tiles come off the width: for 390 points, (390 - 32
  // - 12) / 3 is about 115.3.
  const size = (useWindowDimensions().width - 2 * GUTTER - 2 * GAP) / 3;
  const { data = [] } = useLoad([ONCE, 'suggested-accounts'], fetchPeopleWithPhotos);
  // Applied to the loaded data at render, so a block made while the grid is open takes effect
  // without another fetch.
  const people = useKept(blockedMembers, data, ({ id }) => id);
  if (people.length === 0) return null;

  function open(userId: string) {
    onOpen?.();
    openProfile(userId);
  }

  return (
    <View style={styles.block}>
      <SectionTitle title={strings.suggestedForYou} />
      <View style={styles.grid}>
        {people.map((person) => (
          <PersonTile
            key={person.id}
            person={person}
            caption={`@${person.username ?? ''}`}
            size={size}
            onPress={() => open(person.id)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: GUTTER },
  // The spare point keeps rounding from wrapping a row's third tile.
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginEnd: -1 },
});
