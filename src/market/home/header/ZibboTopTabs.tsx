/*
 * Forms the bar above the marketplace: a live button, a scrolling line of feed tabs and a search
 * button. The shop tab is fixed as the active one and reports its press to the parent; the other
 * tabs leave, by opening a screen or by going back. Both callbacks are optional, and a press
 * without one does nothing.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { homeStrings } from '@/market/home/homeStrings';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { TabScroller } from './TabScroller';
import { UnderlinedTab } from './UnderlinedTab';

/** Ties the marketplace to the feeds. The two feed tabs go back, to the feed that it was opened from. */
export function ZibboTopTabs({ onShop, onSearch }: { onShop?: () => void; onSearch?: () => void }) {
  const common = useStrings();
  const strings = usePack(homeStrings);

  // The live and search buttons sit outside the scroller, so they stay in place while the tabs
  // move between them. goBack can be passed as it is because UnderlinedTab calls its handler
  // without arguments, so no press event reaches it.
  return (
    <View style={styles.bar}>
      <Touchable onPress={() => navigate(screens.goLive)} style={styles.live}>
        <View style={styles.dot} />
        <Typography variant="eyebrow" color="ink">
          {strings.liveBadge}
        </Typography>
      </Touchable>
      <TabScroller>
        <UnderlinedTab label={strings.feedCommunity} onPress={() => navigate(screens.trends)} />
        <UnderlinedTab label={strings.feedNearby} onPress={() => navigate(screens.fennikMap)} />
        <UnderlinedTab active label={strings.feedShop} onPress={onShop} />
        <UnderlinedTab label={strings.feedFollowing} onPress={goBack} />
        <UnderlinedTab label={strings.feedForYou} onPress={goBack} />
      </TabScroller>
      <IconButton icon="search" label={common.search} size={20} onPress={() => onSearch?.()} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingStart: 16, paddingEnd: 4 },
  live: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5, paddingEnd: 6 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: P.red },
});
