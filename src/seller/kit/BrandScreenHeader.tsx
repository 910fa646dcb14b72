/*
 * Draws the top of a seller screen: a row of buttons, when there is something to put in it, above
 * a yellow pill with the eyebrow. The pill is a single accessible heading labelled with the title,
 * so sighted users read one text and screen readers announce the other. It keeps no state, and
 * presses go straight to the callbacks passed in.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { Pressable, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { brand } from './brand';

export interface BrandScreenHeaderProps {
  /** Drawn in the pill. */
  eyebrow: string;
  /** Not drawn: it names the screen for screen readers. */
  title: string;
  /**
   * Without it an empty `View` stands in the button's place, since `space-between` would otherwise
   * move the actions to the start of the row.
   */
  onBack?: () => void;
  onAdd?: () => void;
  /**
   * Drawn before the add button, in the same group at the end of the row.
   */
  right?: ReactNode;
}

/** The header of seller mode. Place it under the safe area's top, which `SellerScreen` does by itself. */
export function BrandScreenHeader({ eyebrow, title, onBack, onAdd, right }: BrandScreenHeaderProps) {
  const strings = useStrings();
  return (
    <View style={brand.screenHeader}>
      {(onBack || onAdd || right) && (
        <View style={brand.screenHeaderTop}>
          {onBack ? (
            <IconButton
              icon="chevron-left"
              label={strings.back}
              hitSlop={8}
              onPress={() => onBack()}
              style={brand.squareButton}
            />
          ) : (
            <View />
          )}
          <View style={brand.headerActions}>
            {right}
            {onAdd && (
              <Pressable
                accessibilityLabel={strings.add}
                hitSlop={8}
                onPress={() => onAdd()}
                style={({ pressed }) => [brand.addButton, pressed && brand.addButtonPressed]}
              >
                <Icon name="plus" color={P.onYellow} />
              </Pressable>
            )}
          </View>
        </View>
      )}
      <View accessible role="heading" aria-label={title} style={brand.eyebrowPill}>
        <Text style={brand.eyebrowText}>{eyebrow}</Text>
      </View>
    </View>
  );
}
