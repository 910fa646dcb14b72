/*
 * Draws a picture banner with a centred one-line title and a back button on top. The picture fills
 * the banner and comes first, so that the other two lie above it.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { helpStrings } from '@/settings/help/helpStrings';
import { IMAGES } from '@/ui/images/IMAGES';
import { Image, StyleSheet, Text, View } from '@/ui/primitives';
import { BrandBackButton } from '@/ui/screen/BrandBackButton';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { hp } from '@/ui/theme/scaling';

/**
 * Only a missing title falls back to the help center's name; an empty string stays empty.
 */
export function BannerCategory({ title, onBack }: { title?: string; onBack?: () => void }) {
  const strings = usePack(helpStrings);
  // Keeps the button below the notch or status bar: with an inset of 47 it sits 59 from the top.
  const insets = useSafeAreaInsets();

  return (
    <View style={styles.banner}>
      <Image source={IMAGES.faqHero} accessibilityLabel="" style={styles.picture} />
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title ?? strings.Helpcenter}
      </Text>
      <BrandBackButton color={P.white} onPress={onBack} style={[styles.back, { top: insets.top + 12 }]} />
    </View>
  );
}

/**
 * The side padding keeps a long title clear of the back button. `start` puts that button on the
 * right in right-to-left layouts.
 */
const styles = StyleSheet.create({
  banner: { height: hp(25), justifyContent: 'center', backgroundColor: P.black },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  title: {
    paddingHorizontal: 56,
    textAlign: 'center',
    fontSize: 22,
    color: P.white,
    fontFamily: fonts.PoppinsMedium,
  },
  back: { position: 'absolute', start: 16 },
});
