/*
 * Draws a banner that leads sellers to their screen of the seasonal sale. The sale event is loaded
 * from the server and its end is compared with the server's time, so the banner can go away while
 * the screen stays open. Until an event has arrived, and once it has ended, nothing is drawn, not
 * even an empty frame.
 */
import { blackFridayStrings } from '@/config/season/blackFridayStrings';
import { BLACK_FRIDAY_BLACK, BLACK_FRIDAY_GOLD } from '@/config/season/season';
import { serverNow } from '@/core/http/serverClock';
import { usePack } from '@/i18n/usePack';
import { MINUTE_MS } from '@/lib/durations';
import { useLoad } from '@/lib/useLoad';
import { useNow } from '@/lib/useNow';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** Invites sellers into the seasonal sale until it is over. */
export function BlackFridaySellerBanner() {
  const strings = usePack(blackFridayStrings);
  // While the event loads, or when it cannot be loaded, this is undefined and the banner stays
  // away, with no spinner or error among the other cards.
  const event = useLoad(['seller-sale'], () => BlackFridayApi.event()).data?.event;
  // A minute is fine enough for an end date. The hook must stay above the early return, because
  // React needs the same hooks in each render.
  const now = useNow(MINUTE_MS, serverNow);
  // An end that is no date does not hide it.
  if (!event || event.status === 'ended' || now > Date.parse(event.endsAt)) return null;

  // The moment of the end itself still shows the banner, as only a later time hides it. Date.parse
  // gives NaN for a text that is no date, and a comparison with NaN is false.
  return (
    <Touchable onPress={() => navigate(screens.blackFridaySeller)} style={styles.banner}>
      <View style={styles.texts}>
        <Text style={styles.eyebrow}>{strings.eventEyebrow}</Text>
        <Text style={styles.title}>{strings.sellerBanner}</Text>
        <Text style={styles.text}>{strings.sellerBannerText}</Text>
      </View>
      <View style={styles.pill}>
        <Text style={styles.pillText}>{strings.sellerBannerCta}</Text>
      </View>
    </Touchable>
  );
}

/**
 * The texts take the width that the pill leaves, so long translations wrap there. Without blur,
 * the shadow is a solid gold edge.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    marginBottom: 18,
    padding: 16,
    borderWidth: 2,
    borderColor: BLACK_FRIDAY_GOLD,
    borderRadius: 16,
    backgroundColor: BLACK_FRIDAY_BLACK,
    boxShadow: [{ offsetX: 4, offsetY: 4, blurRadius: 0, color: BLACK_FRIDAY_GOLD }],
  },
  texts: { flex: 1, gap: 2 },
  eyebrow: { fontFamily: fonts.Mono, fontSize: 10, letterSpacing: 1.4, color: BLACK_FRIDAY_GOLD },
  title: {
    fontFamily: fonts.Anton,
    fontSize: 19,
    lineHeight: 26,
    textTransform: 'uppercase',
    color: P.white,
  },
  text: { fontSize: 13, color: P.white, opacity: 0.85 },
  pill: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 999,
    backgroundColor: BLACK_FRIDAY_GOLD,
  },
  pillText: {
    fontFamily: fonts.Mono,
    fontSize: 11,
    textTransform: 'uppercase',
    color: P.black,
  },
});
