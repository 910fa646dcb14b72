/*
 * Draws the header and the keyboard-aware body that the channel screens share. The header runs
 * from a button that goes back, through a title or the caller's own middle, to an optional right
 * side, and the children fill what is left below. It holds no state: what it shows comes from its
 * props, the safe area and the common strings.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { IconButton } from '@/ui/buttons/IconButton';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { LOOK, look } from './look';

interface Props {
  /**
   * With neither title nor middle an empty heading is still drawn, and its flex of 1 keeps right
   * at the far edge.
   */
  title?: string;
  /** Drawn in place of the title. */
  middle?: ReactNode;
  right?: ReactNode;
  /** A cross in place of the arrow. */
  closes?: boolean;
  children: ReactNode;
}

/** The screen of the channels. */
export function ChannelFrame({ title, middle, right, closes, children }: Props) {
  const strings = useStrings();
  // The bottom inset is used twice, as padding and, negated, as the keyboard offset, so the two
  // have to change together.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={-bottom}
      style={[look.screen, { paddingTop: top, paddingBottom: bottom }]}
    >
      <StatusBar barStyle="light-content" />
      <View style={styles.header}>
        <IconButton
          icon={closes ? 'x' : 'chevron-left'}
          label={closes ? strings.close : strings.back}
          color={LOOK.text}
          size={26}
          onPress={goBack}
        />
        {middle ?? (
          <Typography role="heading" variant="heading" numberOfLines={1} style={[styles.title, look.text]}>
            {title ?? ''}
          </Typography>
        )}
        {right}
      </View>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingVertical: 6 },
  title: { flex: 1 },
});
