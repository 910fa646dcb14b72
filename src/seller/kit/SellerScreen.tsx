/*
 * Frames a seller screen: full-height background, header, then the children, passing the header's
 * props on untouched.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { View } from '@/ui/primitives';

import { BrandScreenHeader, type BrandScreenHeaderProps } from './BrandScreenHeader';
import { sb } from './sb';

interface Props extends BrandScreenHeaderProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * `style` is merged last, so a `paddingTop` in it replaces the safe area's inset.
 */
export function SellerScreen({ children, style, ...header }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[sb.screen, { paddingTop: insets.top }, style]}>
      <BrandScreenHeader {...header} />
      {children}
    </View>
  );
}
