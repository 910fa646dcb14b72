/*
 * Draws the bar above the feed: the wordmark, an optional live pill and a row of icon buttons. It
 * also holds the create sheet and the search, which two of these buttons open. The pill and the
 * buttons are wrapped in `Guided`, which registers each under a target name, and the guide is
 * asked to start once the bar is mounted.
 */
import { useEffect, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { GuideTarget } from '@/components/guide/guideSteps';
import { maybeAutoStartGuide } from '@/components/guide/guideStore';
import { guideTargetRef } from '@/components/guide/guideTargets';
import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { feedStrings } from '@/social/feed/feedStrings';
import { SearchModal } from '@/social/feed/search/SearchModal';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import type { IconName } from '@/ui/icons/Icon';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { CreateSheet } from './CreateSheet';

interface Props {
  /**
   * The wordmark's style turns it into capitals: 'Fennik' shows as 'FENNIK'.
   */
  header: string;
  showGoLive: boolean;
  searchIconName: IconName;
  bellIconName: IconName;
}

export function FennikHeader({ header, showGoLive, searchIconName, bellIconName }: Props) {
  const common = useStrings();
  const strings = usePack(feedStrings);
  const { top } = useSafeAreaInsets();
  const unread = useAppSelector((state) => state.notificationReducer.notificationList.unRead);
  const creating = useSheet();
  const searching = useSheet();

  // React attaches refs before it runs effects, so the targets in this bar are already registered
  // when the guide is asked. The empty list keeps it to one request per mount.
  useEffect(() => {
    void maybeAutoStartGuide();
  }, []);

  // The order here is the order on the screen. The list is built on each render because its
  // labels, icons and unread badge can change. `as const` keeps every `target` a literal, as
  // `GuideTarget` requires, and `target` itself is taken out before the rest is spread into the
  // button.
  const controls = [
    { target: 'create', icon: 'plus-square', label: common.create, onPress: creating.open },
    { target: 'map', icon: 'map', label: strings.map, onPress: () => navigate(screens.fennikMap) },
    { target: 'trends', icon: 'trending-up', label: strings.trends, onPress: () => navigate(screens.trends) },
    { target: 'search', icon: searchIconName, label: common.search, onPress: searching.open },
    {
      target: 'notifications',
      icon: bellIconName,
      label: common.notifications,
      badge: unread,
      onPress: () => navigate(screens.notificationScreens),
    },
  ] as const;

  // The sheet stays mounted and is told when it is visible, as it still has work to do after
  // closing. The search is mounted only while it is open, so its component state starts anew each
  // time. The top padding adds the safe area: an inset of 47 gives 51.
  return (
    <View style={[styles.bar, { paddingTop: top + 4 }]}>
      <View style={styles.brand}>
        <AntonText adjustsFontSizeToFit role="heading" size={26} numberOfLines={1} style={styles.wordmark}>
          {header}
        </AntonText>
        {showGoLive && (
          <Guided target="live">
            <Touchable
              accessibilityHint={strings.goLive}
              hitSlop={12}
              onPress={() => navigate(screens.goLive)}
              style={styles.pill}
            >
              <View style={styles.dot} />
              <Text style={styles.live}>LIVE</Text>
            </Touchable>
          </Guided>
        )}
      </View>
      {controls.map(({ target, ...button }) => (
        <Guided key={target} target={target}>
          <IconButton {...button} size={21} />
        </Guided>
      ))}
      <CreateSheet {...creating.props} />
      {searching.visible && <SearchModal onClose={searching.close} />}
    </View>
  );
}

/**
 * Gives the guide a native view to find around a control. Android may flatten a view that only
 * groups its children, which would leave the ref without one; `collapsable={false}` prevents that.
 */
function Guided({ target, children }: { target: GuideTarget; children: ReactNode }) {
  return (
    <View ref={guideTargetRef(target)} collapsable={false}>
      {children}
    </View>
  );
}

/**
 * `brand` takes the width that the icon buttons leave. The pill's radius is half its height of 20,
 * which makes its ends round. The start and end paddings change sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 14,
    paddingEnd: 4,
    paddingBottom: 4,
    backgroundColor: P.bg,
  },
  // On a narrow phone the pill goes under the wordmark.
  brand: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  wordmark: { flexShrink: 1, textTransform: 'uppercase', color: P.red },
  pill: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: P.red },
  live: { fontFamily: fonts.PoppinsBold, fontSize: 11 },
});
