/*
 * Draws the bank's header: a back arrow, the brand, a gold lock, and below them whatever switcher
 * the caller passes. It keeps no state; colours come from BAR and not from the theme, so the look
 * stays the same when the theme changes.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '@/money/bank/kit/useT';
import { goBack } from '@/navigation/navigate';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { BAR } from './BAR';

interface Props {
  /** Goes back in the navigation unless given. */
  onBack?: () => void;
  /** The choice between the personal and the business account. */
  switcher?: ReactNode;
}

/** Dark in every theme, under a status bar with light icons. */
export function TopBar({ onBack = goBack, switcher }: Props) {
  const t = useT();
  // The inset is added to the padding, so the fill runs up behind the status bar while the content
  // starts below it: an inset of 47 gives 53.
  const insets = useSafeAreaInsets();
  // The arrow calls onBack through a wrapper, so the press event never reaches it as an argument.
  // The heading and the lock carry their own labels for screen readers.
  return (
    <View style={[styles.bar, { paddingTop: insets.top + 6 }]}>
      <View style={styles.line}>
        <IconButton icon="chevron-left" label={t('bqBack')} color={BAR.ink} onPress={() => onBack()} />
        <View role="heading" aria-label="Zwiventa Infinite" style={styles.brand}>
          <Text style={styles.name}>ZWIVENTA</Text>
          <Text style={styles.grade}>INFINITE</Text>
        </View>
        <View role="img" aria-label={t('bqSecure')} style={styles.lock}>
          <Icon name="lock" size={18} color={BAR.gold} />
        </View>
      </View>
      {switcher}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 8, paddingBottom: 8, backgroundColor: BAR.fill },
  line: { flexDirection: 'row', alignItems: 'center' },
  brand: { flex: 1, alignItems: 'center' },
  name: { fontFamily: fonts.Anton, fontSize: 17, lineHeight: 24, letterSpacing: 3, color: BAR.ink },
  grade: { fontFamily: fonts.PoppinsMedium, fontSize: 9, lineHeight: 12, letterSpacing: 4, color: BAR.gold },
  lock: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
