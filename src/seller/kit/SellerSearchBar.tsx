/*
 * Lays out a search field that fills the row, with an optional filter button after it. Text and
 * changes are handled by `SearchInput`, which gets the props not named here.
 */
import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import type { IconName } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { sb } from './sb';

interface Props extends ComponentProps<typeof SearchInput> {
  /** Adds the filter button. */
  onPressFilter?: () => void;
  /**
   * Has no effect without `onPressFilter`.
   */
  filterIcon?: IconName;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * `containerStyle` goes to the row around both parts, whereas `style` reaches the field itself,
 * over `sb.searchBox`.
 */
export function SellerSearchBar({
  onPressFilter,
  filterIcon = 'sliders',
  containerStyle,
  style,
  ...field
}: Props) {
  const strings = useStrings();
  return (
    <View style={[sb.searchRow, containerStyle]}>
      <SearchInput {...field} style={[sb.searchBox, style]} />
      {onPressFilter && (
        <IconButton
          icon={filterIcon}
          label={strings.filter}
          color={P.onYellow}
          hitSlop={6}
          onPress={() => onPressFilter()}
          style={sb.filterBtn}
        />
      )}
    </View>
  );
}
