/*
 * Fills the search page before anything is typed: suggested members on top, then trending
 * hashtags, then creators, all in one scrolling column. The data arrives complete through the
 * props, and following is left to the caller's `onPressFollow`, which the suggestions and the
 * creator rows share.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { cleanProfileUrl } from '@/core/format/urls';
import { blockedMembers } from '@/core/user/blockedMembers';
import { usePack } from '@/i18n/usePack';
import { useKept } from '@/lib/useChanged';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { SectionTitle } from '@/social/discover/SectionTitle';
import { SuggestedUser } from '@/social/feed/suggestions/SuggestedUser';
import { openProfile } from '@/social/post/postNavigation';
import { Avatar } from '@/ui/images/Avatar';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import { FollowOffer } from './FollowOffer';
import { HashtagRow } from './HashtagRow';
import type { getInitPage } from './socialSearchApi';

/**
 * The data props are whatever `getInitPage` resolves to, so a change to its result shows up here
 * as a type error instead of a missing section.
 */
interface Props extends Awaited<ReturnType<typeof getInitPage>> {
  onPressFollow: (userId: string) => Promise<unknown>;
}

export function DiscoverySections({ suggestions, trending, creators: found, onPressFollow }: Props) {
  const strings = usePack(discoverStrings);
  const { bottom } = useSafeAreaInsets();
  // Filters at render, so a creator blocked from their profile is gone on return without a reload.
  const creators = useKept(blockedMembers, found, ({ id }) => id);

  // A heading appears only with rows beneath it, and for creators that is judged after the filter.
  // Hashtag rows are keyed by name, so names must be distinct. The bottom padding adds 24 to the
  // safe area: an inset of 34 gives 58.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: bottom + 24 }}>
      <SuggestedUser data={suggestions} onPressJoin={onPressFollow} />
      <View style={styles.sections}>
        {trending.length > 0 && <SectionTitle title={strings.trending_hashtag} />}
        {trending.map((hashtag) => (
          <HashtagRow key={hashtag.hashTagName} hashtag={hashtag} />
        ))}
        {creators.length > 0 && <SectionTitle title={strings.top_creator} />}
        {creators.map((creator) => (
          <ListRow
            key={creator.id}
            title={`@${creator.username ?? ''}`}
            leading={<Avatar uri={cleanProfileUrl(creator.avatarUrl)} size={56} />}
            badges={<MemberBadges member={creator} />}
            action={<FollowOffer member={creator} onFollow={onPressFollow} />}
            onPress={() => openProfile(creator.id)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ sections: { paddingHorizontal: 16 } });
