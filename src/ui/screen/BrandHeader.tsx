import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { StyleSheet, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { BrandBackButton } from './BrandBackButton';
import { HeaderTitle } from './HeaderTitle';

export interface BrandHeaderProps {
  title?: string;
  eyebrow?: string;
  /** Drawn in place of the title: a search field, or a member's picture and name. */
  middle?: ReactNode;
  /** A `BrandHeaderAction`, or one or more `IconButton`s. */
  right?: ReactNode;
  onBack?: () => void;
  /** Off on the first screen of a tab. */
  showBack?: boolean;
}

export function BrandHeader({ title, eyebrow, middle, right, onBack, showBack = true }: BrandHeaderProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[brand.header, styles.header, { paddingTop: insets.top + 4 }]}>
      {showBack && <BrandBackButton onPress={onBack} />}
      {middle ? (
        <View style={styles.middle}>{middle}</View>
      ) : (
        <HeaderTitle title={title} eyebrow={eyebrow} hasActions={Boolean(right)} />
      )}
      {right ? <View style={styles.actions}>{right}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 10 },
  middle: { flex: 1 },
  actions: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
});
