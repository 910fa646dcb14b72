/*
 * Frames a profile page: a scroll view with pull to refresh, and a row of round buttons that stays
 * in place while the content moves. The row is positioned absolutely and comes after the scroll
 * view, so it is drawn on top. The top inset moves the buttons alone; the children must reach
 * under the status bar themselves, as ProfileHeader does with its cover.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import type { ProfilePage } from './useProfilePage';

/**
 * Half of it is the corner radius: 38 / 2 = 19 turns the square into a circle.
 */
const BUTTON_SIZE = 38;

/** A white disc that stays readable on the cover and on what scrolls under it. */
const CoverButton = ({ icon, label, onPress }: CoverAction) => (
  <Touchable accessibilityLabel={label} hitSlop={6} onPress={() => onPress()} style={styles.button}>
    <Icon name={icon} size={20} color={P.black} />
  </Touchable>
);

interface CoverAction {
  icon: IconName;
  label: string;
  /**
   * Called without arguments: CoverButton wraps it, so the press event is not passed on.
   */
  onPress: () => void;
}

interface Props {
  page: ProfilePage;
  /** Beside the way back. */
  action?: CoverAction;
  children: ReactNode;
}

/** The page of a profile: its cover reaches under the status bar, with the buttons over it. */
export function ProfileFrame({ page, action, children }: Props) {
  const insets = useSafeAreaInsets();
  const { back } = useStrings();
  // Tied to the profile's load; page.stats is not handed over here.
  const refreshControl = useRefreshControl(page.profile);

  return (
    <View style={brand.screen}>
      <FormScrollView
        refreshControl={refreshControl}
        contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 40 }]}
      >
        {children}
      </FormScrollView>
      <View style={[styles.buttons, { top: insets.top + 8 }]}>
        <CoverButton icon="chevron-left" label={back} onPress={goBack} />
        {action && <CoverButton {...action} />}
      </View>
    </View>
  );
}

/**
 * With box-none the row itself takes no touches, so the gap between the buttons still scrolls the
 * content below, while the buttons react as usual.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12 },
  buttons: {
    position: 'absolute',
    start: 12,
    end: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.white,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
