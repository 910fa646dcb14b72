/*
 * Builds the head of a profile: the cover, then the picture, the name, a short text and the
 * contact links. `isOwn` chooses between two layouts. A member's own profile gets the top bar over
 * the cover, the tools beside the picture and a wallet button beside the name; another member's
 * has the name first and the picture at the end of the same row. The same `user` is handed down to
 * the children, and this component keeps no state.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Member } from '@/core/user/Member';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { ContactRow } from './ContactRow';
import { OwnTools } from './OwnTools';
import { OwnTopBar } from './OwnTopBar';
import { ProfileName } from './ProfileName';
import { ProfilePicture } from './ProfilePicture';

/**
 * Counts only the part below the status bar. The card adds the top inset, so an inset of 47 makes
 * the cover 197 high.
 */
export const COVER_HEIGHT = 150;

/**
 * Without a cover picture the cover keeps its height and shows its background colour, so the rest
 * of the card does not move. An empty `brief` gives null and leaves no gap in the body.
 */
export function ProfileIdentityCard({ user, isOwn }: { user: Member; isOwn: boolean }) {
  const strings = useStrings();
  const { top } = useSafeAreaInsets();

  return (
    <View>
      <View style={[styles.cover, { height: top + COVER_HEIGHT }]}>
        {user.photoCoverUrl ? (
          <UIImage source={{ uri: user.photoCoverUrl }} standIn="picture" style={StyleSheet.absoluteFill} />
        ) : null}
        {isOwn && <OwnTopBar user={user} />}
      </View>
      <View style={styles.body}>
        {isOwn ? (
          <>
            <View style={styles.pictureRow}>
              <ProfilePicture user={user} />
              <OwnTools user={user} />
            </View>
            <View style={styles.nameRow}>
              <ProfileName user={user} />
              <IconButton
                icon={{ type: 'Ionicons', name: 'wallet-outline' }}
                label={strings.wallet}
                color={P.onYellow}
                onPress={() => navigate(screens.corvantaPayHome)}
                style={styles.wallet}
              />
            </View>
          </>
        ) : (
          <View style={styles.nameRow}>
            <ProfileName user={user} wraps />
            <ProfilePicture user={user} />
          </View>
        )}
        {user.brief ? <Typography>{user.brief}</Typography> : null}
        <ContactRow user={user} />
      </View>
    </View>
  );
}

/**
 * The body follows the cover in the tree and is painted over it, which lets the picture reach up
 * into the cover. Beside another member's name it starts at 8 - 46 = -38, so 38 points of it lie
 * on the cover.
 */
const styles = StyleSheet.create({
  cover: { backgroundColor: P.red },
  body: { gap: 8, paddingTop: 8, paddingHorizontal: 16 },
  pictureRow: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  nameRow: { gap: 12, flexDirection: 'row', alignItems: 'flex-start' },
  wallet: { marginTop: 4, borderRadius: 12, backgroundColor: P.yellow },
});
