/*
 * Puts the home page together: the header, a referral banner and the posts, with a create button,
 * loader, linked story, rating prompt and create sheet on top. The page owns the sheet that the
 * wrapper and the floating button open; the header keeps a separate one for its own button. A
 * fling to the left leads to `buyerHome`.
 */
import { useIsFocused } from '@react-navigation/native';
import { Directions, GestureDetector, useFlingGesture } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFeature } from '@/config/appConfigStore';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { CreateSheet } from '@/social/feed/header/CreateSheet';
import { FennikHeader } from '@/social/feed/header/FennikHeader';
import { Posts } from '@/social/feed/list/Posts';
import { readingOn } from '@/social/feed/list/readingOn';
import { RatingPrompt } from '@/social/feed/prompts/RatingPrompt';
import { ReferralHubBanner } from '@/social/feed/prompts/ReferralHubBanner';
import { useRatingPrompt } from '@/social/feed/prompts/useRatingPrompt';
import { IconButton } from '@/ui/buttons/IconButton';
import { letsPageScroll } from '@/ui/list/letsPageScroll';
import { useSheet } from '@/ui/overlays/useSheet';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { P } from '@/ui/theme/P';
import { verticalScale } from '@/ui/theme/scaling';

import { LinkedStory } from './LinkedStory';
import { useHomeDuties } from './useHomeDuties';
import { Wrapper } from './Wrapper';

export function FennikPage() {
  const strings = useStrings();
  // The page can stay mounted while another screen is in front, so the status bar and the home
  // duties go by focus and not by mounting.
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  // The loader state names the screen it is meant for, so loading elsewhere does not cover this
  // page. The selector gives a plain boolean, which spares the page a render when other parts of
  // that state change.
  const isLoading = useAppSelector(
    ({ loaderReducer }) => loaderReducer.isLoading && loaderReducer.screen === screens.fennik,
  );
  const isReadingOn = useStore(readingOn);
  // The button needs the feature and also steps aside while `readingOn` holds. The sheet is not
  // tied to it, as the wrapper can open it too.
  const hasCreateButton = useFeature('fennikCreateFab') && !isReadingOn;
  const creating = useSheet();
  const rating = useRatingPrompt();
  useHomeDuties(isFocused);

  const fling = useFlingGesture(
    letsPageScroll({
      direction: Directions.LEFT,
      runOnJS: true,
      // `navigate` is an ordinary function of the JavaScript thread, hence `runOnJS` above.
      onActivate: () => navigate(extraScreens.buyerHome),
    }),
  );

  // Later siblings are drawn over earlier ones, so the button floats over the posts and the loader
  // covers both. Moving them changes what is on top.
  return (
    <GestureDetector gesture={fling}>
      <View style={styles.screen}>
        {isFocused && <StatusBar />}
        <FennikHeader header="Fennik" showGoLive searchIconName="search" bellIconName="bell" />
        <ReferralHubBanner />
        <Wrapper onPressCreateFennik={creating.open}>
          <Posts />
        </Wrapper>
        {hasCreateButton && (
          <IconButton
            variant="primary"
            icon="plus"
            size={26}
            label={strings.create}
            onPress={creating.open}
            style={[styles.create, { bottom: bottom + verticalScale(80) }]}
          />
        )}
        {isLoading && <CustomLoader />}
        <LinkedStory />
        <RatingPrompt {...rating} />
        <CreateSheet {...creating.props} />
      </View>
    </GestureDetector>
  );
}

/**
 * The button's `bottom` is set during render instead, since it depends on the safe area.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.bg },
  create: { position: 'absolute', end: 16, width: 56, height: 56, boxShadow: '0 4px 12px rgba(0,0,0,0.35)' },
});
