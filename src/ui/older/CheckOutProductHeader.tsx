/*
 * Lays out a back button, a title and up to two actions in a row. It remembers whether search is
 * open only to swap the icon and its label; the search itself is left to the screen, which hears
 * of each toggle.
 */
import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandBackButton } from '@/ui/screen/BrandBackButton';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { HeaderTitle } from '@/ui/screen/HeaderTitle';
import { P } from '@/ui/theme/P';
import { hp } from '@/ui/theme/scaling';

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Runs instead of going back. */
  isBackData?: () => void;
  showSaveText?: boolean;
  onSavePress?: () => void;
  showSearch?: boolean;
  /**
   * Runs on opening and on closing, without saying which, so a screen that tracks the state must
   * also start from closed.
   */
  onPressSearch?: () => void;
}

/** The header with a built-in "Save", alike in every language, and a search toggle. The screen keeps it clear of the status bar. */
export function CheckOutProductHeader({
  title,
  titleStyle,
  containerStyle,
  isBackData,
  showSaveText,
  onSavePress,
  showSearch,
  onPressSearch,
}: Props) {
  const strings = useStrings();
  // This outlives the button: if `showSearch` goes off and on again while the header stays
  // mounted, an open search still shows the cross.
  const [isSearchOpen, setSearchOpen] = useState(false);

  function toggleSearch() {
    setSearchOpen(!isSearchOpen);
    onPressSearch?.();
  }

  // `containerStyle` can change the row's layout, but the background comes after it and wins.
  return (
    <View style={[styles.row, containerStyle, styles.background]}>
      <BrandBackButton onPress={isBackData} />
      <HeaderTitle
        title={title?.trim()}
        titleStyle={[styles.title, titleStyle]}
        hasActions={showSaveText || showSearch}
      />
      {showSaveText && <BrandHeaderAction title="Save" onPress={onSavePress} />}
      {showSearch && (
        <IconButton
          icon={isSearchOpen ? 'x' : 'search'}
          label={isSearchOpen ? strings.close : strings.search}
          size={24}
          onPress={toggleSearch}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 6,
    marginBottom: hp(2),
  },
  background: { backgroundColor: P.bg },
  title: { fontSize: 24 },
});
