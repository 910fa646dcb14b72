/*
 * Lays a row of controls over the top of its parent: a back button, a pill that opens the account
 * switcher, and a button to the menu. The row is positioned absolutely, so it takes no room in the
 * layout. The current route decides whether the back button is drawn.
 */
import { useRoute } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { openAccountSwitcher } from '@/accounts/saved/accountUi';
import { getName } from '@/core/format/names';
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { profileStrings } from '@/social/profile/profileStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CoverButton } from './CoverButton';

export function OwnTopBar({ user }: { user: Member }) {
  const strings = usePack(profileStrings);
  const { back } = useStrings();
  // Keeps the controls clear of the status bar: with a top inset of 47 the bar starts at 55.
  const { top } = useSafeAreaInsets();
  // The profile hub is the one route without a back button. `useRoute` needs a surrounding screen,
  // so the bar cannot be rendered outside a navigator.
  const isInTab = useRoute().name === screens.profileHub;

  return (
    <View style={[styles.bar, { top: top + 8 }]}>
      {!isInTab && (
        <View style={styles.back}>
          <CoverButton icon="chevron-left" label={back} onPress={goBack} />
        </View>
      )}
      <Touchable
        accessibilityLabel={strings.switchAccount}
        onPress={() => openAccountSwitcher()}
        style={styles.pill}
      >
        <Typography variant="strong" numberOfLines={1} style={styles.name}>
          {user.username ?? getName(user)}
        </Typography>
        <Icon name="chevron-down" size={18} color={P.ink} />
      </Touchable>
      <CoverButton icon="settings" label={strings.menu} onPress={() => navigate(screens.menuTab)} />
    </View>
  );
}

/**
 * Items are packed at the end, and the back button's automatic end margin takes up the free space,
 * which moves that button alone to the start. The pill may shrink and takes at most 62% of the
 * bar, so a long name is cut instead of pushing the settings button out.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', start: 14, end: 14, gap: 8, flexDirection: 'row', justifyContent: 'flex-end' },
  back: { marginEnd: 'auto' },
  pill: {
    maxWidth: '62%',
    flexShrink: 1,
    gap: 4,
    paddingHorizontal: 16,
    borderRadius: 999,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: P.surface,
  },
  name: { flexShrink: 1 },
});
