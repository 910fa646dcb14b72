/*
 * Shows a dialog with a member's picture, name and handle above a QR code that holds a short link
 * to the profile. The card has no open state of its own: the caller's overlay props go on to the
 * dialog, and the close button calls the `onClose` among them.
 */
import QRCode from 'react-native-qrcode-svg';

import { getName } from '@/core/format/names';
import { cleanProfileUrl } from '@/core/format/urls';
import { Link, generateShortLink } from '@/core/links/shareLinks';
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { profileStrings } from '@/social/profile/profileStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { Dialog } from '@/ui/overlays/Dialog';
import type { OverlayProps } from '@/ui/overlays/Overlay';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * `user` is taken out first, so the rest can be spread onto `Dialog`. The label and style are set
 * after the spread and win over any the caller passes.
 */
export function QrCard({ user, ...overlay }: OverlayProps & { user: Member }) {
  const strings = usePack(profileStrings);
  const { close } = useStrings();

  // The code is wrapped in one accessible image with a label, so a screen reader meets a single
  // named item and not the parts of the drawing.
  return (
    <Dialog {...overlay} label={strings.qrCode} style={styles.card}>
      <InitialAvatar uri={cleanProfileUrl(user.avatarUrl)} name={getName(user)} size={72} />
      <View>
        <Typography variant="title" center numberOfLines={2}>
          {getName(user)}
        </Typography>
        <Typography color="mute" center>
          @{user.username}
        </Typography>
      </View>
      <View accessible role="img" aria-label={strings.qrCode} style={styles.code}>
        <QRCode value={generateShortLink(Link.profile, user.id)} size={200} />
      </View>
      <Typography variant="caption" center>
        {strings.qrHint}
      </Typography>
      <TextButton title={close} onPress={() => overlay.onClose?.()} />
    </Dialog>
  );
}

/**
 * The padding keeps a light margin around the code, which scanners need to find its edges. It
 * brings the box to 200 + 2 * 14 = 228.
 */
const styles = StyleSheet.create({
  card: { maxWidth: 340, alignItems: 'center' },
  code: { padding: 14, borderRadius: 16, backgroundColor: P.white },
});
