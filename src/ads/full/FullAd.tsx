/*
 * Fills the screen with one ad and reports through `onFinished` when it has been shown long
 * enough. While the ad is active a timer runs, and each touch starts it again with a longer time.
 * The outermost view serves three ends: the impression is measured on it, its layout gives the
 * media their height, and it notices touches before its children do. The button goes through
 * `openDestination`, and `open` decides from the outcome whether a covering window closes.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AdMenu } from '@/ads/card/AdMenu';
import { advertiserName } from '@/ads/card/adRules';
import { adStrings } from '@/ads/card/adStrings';
import { Media } from '@/ads/card/Media';
import { Sponsored } from '@/ads/card/Sponsored';
import { useImpression } from '@/ads/card/useImpression';
import type { AdItem } from '@/ads/delivery/AdItem';
import { openDestination } from '@/ads/delivery/openDestination';
import { showStrangersPage } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Gradient } from '@/ui/Gradient';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * The text is cut here until it is pressed; another press cuts it again.
 */
const BODY_LINES = 3;
const SHOWING_MS = 10_000;
/** For a member who has touched it, and may be reading. */
const READING_MS = 30_000;

interface Props {
  ad: AdItem;
  active: boolean;
  contentFit: 'cover' | 'contain';
  /** Room for what the screen draws over the ad's ends. */
  topInset?: number;
  /**
   * Replaces the safe area at the bottom, while `topInset` is added to the one at the top. With a
   * safe area of 34, leaving this out or passing 0 gives a padding of 34 + 18 = 52, and passing 80
   * gives 98.
   */
  bottomInset?: number;
  /** Called when it has shown long enough for a member who leaves it alone. */
  onFinished?: () => void;
  /** The window that the ad covers the app with, if it does. It closes whenever the ad leads into the app. */
  onClose?: () => void;
  /** Beside the menu. */
  children?: ReactNode;
}

/** An ad that fills the screen, with its texts over the picture. */
export function FullAd({
  ad,
  active,
  contentFit,
  topInset = 0,
  bottomInset,
  onFinished,
  onClose,
  children,
}: Props) {
  const { adLearnMore } = usePack(adStrings);
  const insets = useSafeAreaInsets();
  // The reference must stay on the outermost view: on a smaller one, half of that part would count
  // as half of the ad.
  const view = useImpression(ad);
  const [isExpanded, setExpanded] = useState(false);
  // A count and not a flag, because each new value runs the timer's effect again. A flag would
  // change at the first touch only, and later touches would win no more time.
  const [touches, setTouches] = useState(0);
  // 0 until the first layout, so the media have no height in the first render.
  const [height, setHeight] = useState(0);
  // An advertiser without any name still gets a sign to stand above the label.
  const name = advertiserName(ad) || '@';

  // Calls the `onFinished` of the latest render without being a dependency of the effect. A parent
  // that passes a new function on each render would otherwise restart the timer each time.
  const finish = useEffectEvent(() => onFinished?.());
  useEffect(() => {
    // A page that is left loses its timer and begins a full period when it is active again.
    // `touches` is not reset, so an ad touched once has the longer time from then on.
    if (!active) return undefined;
    // Untouched, an ad finishes after 10 seconds. Touched at 8 seconds, it begins again and
    // finishes at 38, unless another touch comes.
    const timer = setTimeout(finish, touches > 0 ? READING_MS : SHOWING_MS);
    return () => clearTimeout(timer);
  }, [active, touches]);

  // Relies on `openDestination` calling back before it returns: only then is `isOutside` settled
  // when it is read. If the callback came later, the window would close under an outside page as
  // well.
  function open() {
    let isOutside = false;
    openDestination(ad, (url) => {
      isOutside = true;
      void showStrangersPage(url);
    });
    // An outside page leaves the window open, so the member comes back to the ad. Anything else
    // closes it, since a screen of the app would lie behind it.
    if (!isOutside) onClose?.();
  }

  // `collapsable={false}` keeps Android from flattening this view away, which would leave nothing
  // to measure for the impression. The shades and texts come after the media and so lie over them.
  return (
    <View
      ref={view}
      collapsable={false}
      testID="ad"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onStartShouldSetResponderCapture={() => {
        // Counts from the latest value, so touches that come before the next render are not lost.
        setTouches((count) => count + 1);
        // Declines the touch, which then goes on to the button, the text or the menu. Returning
        // true would take it from them.
        return false;
      }}
      style={styles.ad}
    >
      <Media ad={ad} active={active} contentFit={contentFit} style={{ width: '100%', height }} />
      <Gradient colors={['rgba(0,0,0,0.55)', 'transparent']} style={styles.topShade} />
      <View style={[styles.top, { top: insets.top + topInset + 10 }]}>
        {ad.advertiser.avatarUrl ? (
          <Avatar uri={ad.advertiser.avatarUrl} size={36} style={styles.avatar} />
        ) : null}
        <View style={styles.names}>
          <Typography variant="strong" numberOfLines={1} style={styles.white}>
            {name}
          </Typography>
          <Sponsored light />
        </View>
        <AdMenu overMedia ad={ad} onLeave={onClose} />
        {children}
      </View>
      <Gradient
        colors={['transparent', 'rgba(0,0,0,0.85)']}
        style={[styles.texts, { paddingBottom: (bottomInset || insets.bottom) + 18 }]}
      >
        {ad.headline ? (
          <Typography role="heading" variant="title" style={styles.white}>
            {ad.headline}
          </Typography>
        ) : null}
        {ad.body ? (
          <Text
            numberOfLines={isExpanded ? undefined : BODY_LINES}
            onPress={() => setExpanded(!isExpanded)}
            style={styles.body}
          >
            {ad.body}
          </Text>
        ) : null}
        <Touchable onPress={open} style={styles.pill}>
          <Text numberOfLines={1} style={styles.action}>
            {ad.ctaLabel || adLearnMore}
          </Text>
          <Icon name="chevron-up" size={18} color={P.onYellow} />
        </Touchable>
      </Gradient>
    </View>
  );
}

/**
 * The upper shade takes no touches, and the area of the texts takes them only on its children, so
 * the rest of both leaves the media below within reach. The padding of 80 lets the lower gradient
 * begin well above the headline, where it is still transparent.
 */
const styles = StyleSheet.create({
  ad: { flex: 1, backgroundColor: P.black },
  topShade: { position: 'absolute', top: 0, width: '100%', height: 170, pointerEvents: 'none' },
  top: {
    position: 'absolute',
    start: 12,
    end: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  avatar: { borderWidth: 1, borderColor: P.white },
  names: { flex: 1 },
  white: { color: P.white },
  texts: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    gap: 8,
    paddingTop: 80,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  body: { fontSize: 14, lineHeight: 21, color: P.white },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  action: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, lineHeight: 21, color: P.onYellow },
});
