/*
 * Draws a group of rows under an optional heading. In the pink theme it hands a rainbow colour to
 * every other `BrandRow` among its direct children.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { isPink, RAINBOW } from '@/ui/theme/pride';

import { BrandRow, type BrandRowProps } from './BrandRow';

/**
 * Compares the component itself, so a row wrapped in another component or a fragment is left
 * untinted.
 */
function isRow(child: ReactNode): child is ReactElement<BrandRowProps> {
  return isValidElement(child) && child.type === BrandRow;
}

function tintEveryOtherRow(children: ReactNode) {
  const items = Children.toArray(children);
  // Counts rows alone: with a text between the first two of three rows, the first and third still
  // get `RAINBOW[0]` and `RAINBOW[1]`.
  const tinted = items.filter(isRow).filter((_row, index) => index % 2 === 0);
  return items.map((item) =>
    isRow(item) && tinted.includes(item)
      ? cloneElement(item, { prideColor: RAINBOW[tinted.indexOf(item) % RAINBOW.length] })
      : item,
  );
}

interface Props {
  title?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function BrandSection({ title, children, style }: Props) {
  return (
    <View style={[brand.section, style]}>
      {title ? (
        <Text role="heading" style={brand.sectionTitle}>
          {title}
        </Text>
      ) : null}
      <View>{isPink() ? tintEveryOtherRow(children) : children}</View>
    </View>
  );
}
