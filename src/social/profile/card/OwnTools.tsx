/*
 * Draws a row of three icon buttons: one navigates to the suggested people, one opens the QR card
 * and one shares the profile. The QR card is rendered next to the buttons and shares its open
 * state with the middle one.
 */
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { profileStrings } from '@/social/profile/profileStrings';
import { shareProfile } from '@/social/profile/shareProfile';
import { IconButton } from '@/ui/buttons/IconButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';

import { QrCard } from './QrCard';

/** The buttons beside the member's own picture. */
export function OwnTools({ user }: { user: Member }) {
  const strings = usePack(profileStrings);
  // The state lives here because two children need it: the button opens the sheet, and
  // `qrCard.props` carries the state into `QrCard`. The card is therefore part of every render and
  // decides from those props what to show.
  const qrCard = useSheet();

  return (
    <View style={styles.row}>
      <IconButton
        variant="soft"
        size={20}
        icon="user-plus"
        label={strings.findPeople}
        onPress={() => navigate(screens.suggestedUser)}
      />
      <IconButton
        variant="soft"
        size={20}
        icon={{ type: 'Ionicons', name: 'qr-code-outline' }}
        label={strings.qrCode}
        onPress={qrCard.open}
      />
      <IconButton
        variant="soft"
        size={20}
        icon="share-2"
        label={strings.pfShareProfile}
        onPress={() => void shareProfile(user)}
      />
      <QrCard {...qrCard.props} user={user} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
