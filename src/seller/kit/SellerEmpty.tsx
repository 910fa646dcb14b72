/*
 * Draws the card for a list or screen with nothing to show: icon, heading, optional text, then
 * whatever the caller passes as children, such as the button with which `NarrowedList` searches
 * on.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, type IconName } from '@/ui/icons/Icon';
import { Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { sb } from './sb';

interface Props {
  icon?: IconName;
  title: string;
  text?: string;
  /**
   * Merged last, so it wins over the card's own margins.
   */
  style?: StyleProp<ViewStyle>;
  /** What the seller can do about it. */
  children?: ReactNode;
}

export function SellerEmpty({ icon = 'inbox', title, text, style, children }: Props) {
  return (
    <View testID="empty-state" style={[sb.card, sb.emptyCard, style]}>
      <View style={sb.emptyIcon}>
        <Icon name={icon} color={P.onYellow} />
      </View>
      <Text role="heading" style={sb.emptyTitle}>
        {title}
      </Text>
      {text ? <Text style={sb.emptyText}>{text}</Text> : null}
      {children}
    </View>
  );
}
