/*
 * Lays out what the catalogue's pages share: the safe area, the back button, the title and the
 * cast controls, with the page's own body below. It loads nothing itself, so a page that is still
 * waiting passes null or false as its body.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { CastControls } from '@/media/video/player/CastControls';
import { goBack } from '@/navigation/navigate';
import { IconButton } from '@/ui/buttons/IconButton';
import { ActivityIndicator, StatusBar, StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import { cinema } from './cinema';
import { MOVARO_BRAND_FALLBACK } from './movaroStrings';

/** The dark ground and the header of the catalogue's pages. Without children it shows a spinner. */
export function MovaroFrame({
  title = MOVARO_BRAND_FALLBACK,
  children,
}: {
  /**
   * Undefined gives the brand, so a page may pass a value that has not loaded yet.
   */
  title?: string;
  /**
   * The check is for truthiness, so null and false bring the spinner, while an element that
   * renders nothing leaves the page blank.
   */
  children: ReactNode;
}) {
  const strings = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  // The status bar's style is mounted only with focus, so a page that lies under another one does
  // not impose its light text there.
  const isFocused = useIsFocused();

  return (
    <View style={[styles.fill, { paddingTop: top, paddingBottom: bottom, backgroundColor: cinema.ground }]}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <View style={styles.header}>
        <IconButton
          icon="chevron-left"
          label={strings.back}
          size={28}
          color={P.white}
          hitSlop={12}
          onPress={goBack}
        />
        <AntonText
          role="heading"
          size={24}
          numberOfLines={1}
          style={[styles.title, { color: cinema.accent }]}
        >
          {title}
        </AntonText>
        <CastControls />
      </View>
      {children || (
        <ActivityIndicator
          aria-label={strings.loading}
          size="large"
          color={cinema.accent}
          style={styles.fill}
        />
      )}
    </View>
  );
}

/**
 * The spinner shares fill with the page and so takes the space the header leaves; title takes the
 * width between the two controls.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 8 },
  title: { flex: 1, textTransform: 'uppercase' },
});
