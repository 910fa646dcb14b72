/*
 * Draws a card with the current user's avatar and name, a copy button, and the ways to the
 * wishlist and the notifications. The user comes from the store hook, not from props, and may be
 * absent, so name, picture and id each have a fallback. `containerStyles` come after the card's
 * own styles and win over them.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { cleanProfileUrl } from '@/core/format/urls';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { copyWithToast } from '@/ui/copyWithToast';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { buyerStrings } from './buyerStrings';

/**
 * Shared by the photo and the initial, so that swapping one for the other doesn't shift the card.
 */
const AVATAR_SIZE = 52;

export function UserHeader({
  containerStyles,
  hideAvatar,
}: {
  containerStyles?: StyleProp<ViewStyle>;
  hideAvatar?: boolean;
}) {
  const common = useStrings();
  const strings = usePack(buyerStrings);
  const user = useCurrentUser();
  // Without a user the name is empty, and the profile button sends -1 as the id.
  const username = user?.username ?? '';
  const uri = cleanProfileUrl(user?.avatarUrl);
  // Used in two places: when there is no picture address, and as `failed` when the picture can't
  // be loaded.
  const initial = <InitialAvatar name={username} size={AVATAR_SIZE} />;
  const copyUsername = () => copyWithToast(username, strings.copied, common.wsecCopyFailed);

  return (
    <Card style={[styles.card, containerStyles]}>
      {!hideAvatar && (
        <Touchable
          accessibilityLabel={strings.openProfile}
          onPress={() => navigate(screens.profileHubView, { userId: user?.id ?? -1 })}
          style={styles.ring}
        >
          {uri ? <UIImage source={{ uri }} failed={initial} style={styles.photo} /> : initial}
        </Touchable>
      )}
      <View style={styles.identity}>
        <Typography variant="title" numberOfLines={1} style={styles.name}>
          {username}
        </Typography>
        <IconButton icon="copy" label={strings.copyUsername} size={16} onPress={copyUsername} />
      </View>
      <IconButton
        variant="soft"
        icon="heart"
        label={common.wishlistTitle}
        size={20}
        onPress={() => navigate(screens.whishlist)}
        style={styles.square}
      />
      <IconButton
        variant="soft"
        icon="bell"
        label={common.notifications}
        size={20}
        onPress={() => navigate(screens.notificationScreens)}
        style={styles.square}
      />
    </Card>
  );
}

/**
 * The name may shrink but doesn't grow, so the copy button sits right behind a short name and
 * keeps its place beside a long one. `identity` takes the free width and so pushes the two square
 * buttons to the end.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  ring: { borderWidth: 2, borderColor: P.red, borderRadius: AVATAR_SIZE },
  photo: { width: AVATAR_SIZE, height: AVATAR_SIZE, borderRadius: AVATAR_SIZE / 2 },
  identity: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  square: { borderRadius: 12 },
});
