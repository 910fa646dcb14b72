/*
 * Frames the trends page: a bar with the member's avatar and a search button, a settings button,
 * the tab strip and the content below. The screen owns the selected tab and hands it to both the
 * strip, which changes it, and TrendingHashtags, which picks its content by it. Whether the member
 * is a minor is worked out once here and governs both the strip and the content.
 */
import { useState } from 'react';

import { cleanProfileUrl } from '@/core/format/urls';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { isMinorUser } from '@/social/post/sensitive/isMinorUser';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { TabStrip, type Tab } from '@/ui/list/TabStrip';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { TrendingHashtags, type TrendsTab } from './TrendingHashtags';

/**
 * Tags arrive without "#", but this route is given the name with it: "music" is sent as "#music".
 * It uses nothing from the component, so it stands outside and stays the same function across
 * renders.
 */
const openTag = (tag: string) => navigate(screens.hashtagScr, { data: { name: `#${tag}` } });

export function TrendsScreen() {
  const common = useStrings();
  const strings = usePack(discoverStrings);
  const user = useCurrentUser();
  // Starts on a tab that the strip keeps for every member, with or without news.
  const [tab, setTab] = useState<TrendsTab>('explore');
  // This one flag takes the news tab off the strip and, passed on to the content, also keeps
  // articles out of the "explore" tab. Filtering the tab alone would still leave news there.
  const hideNews = isMinorUser(user);

  // Lists all tabs in display order; the news entry is filtered out where the strip is rendered.
  const tabs: Tab<TrendsTab>[] = [
    { key: 'explore', label: strings.trendTabExplore },
    { key: 'trending', label: strings.trendTabTrending },
    { key: 'news', label: strings.trendTabNews },
  ];

  // The screen's own scrolling is off because TrendingHashtags brings a ScrollView. For the
  // avatar's name, || also skips an empty first name, so the username is used, and an empty string
  // when there is no user.
  return (
    <BrandScreen
      scroll={false}
      middle={
        <View style={styles.bar}>
          <Touchable
            accessibilityLabel={strings.trendMyProfile}
            onPress={() => navigate(screens.profileHub)}
            style={styles.avatar}
          >
            <InitialAvatar
              uri={cleanProfileUrl(user?.avatarUrl)}
              name={user?.firstName || user?.username || ''}
              size={34}
            />
          </Touchable>
          <Touchable
            accessibilityLabel={common.search}
            onPress={() => navigate(screens.fennikSearch)}
            style={styles.search}
          >
            <Icon name="search" size={18} color={P.mute} />
            <Typography color="mute">{common.search}</Typography>
          </Touchable>
        </View>
      }
      right={
        <IconButton icon="settings" label={common.settings} onPress={() => navigate(screens.Settings)} />
      }
    >
      <TabStrip
        tabs={tabs.filter(({ key }) => !hideNews || key !== 'news')}
        selected={tab}
        onSelect={setTab}
      />
      <TrendingHashtags tab={tab} hideNews={hideNews} onOpen={openTag} />
    </BrandScreen>
  );
}

/**
 * The search button takes the width that the 44-point avatar target leaves. Its radius of 22 is
 * half its height of 44, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  avatar: { width: 44, height: 44, justifyContent: 'center' },
  search: {
    flex: 1,
    height: 44,
    gap: 8,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 22,
    backgroundColor: P.surface,
  },
});
