/*
 * Tells the viewer that the account is private. ProfileContent draws it in place of the tab strip
 * when the content is locked. It has no button, since the follow button already stands above it in
 * the same header.
 */
import { usePack } from '@/i18n/usePack';
import { profileStrings } from '@/social/profile/profileStrings';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function PrivateAccountCard() {
  const strings = usePack(profileStrings);
  return (
    <Card bold style={styles.card}>
      <View style={styles.tile}>
        <Icon name="lock" size={26} color={P.onYellow} />
      </View>
      <Typography role="heading" variant="title" center>
        {strings.account_private}
      </Typography>
      <Typography color="mute" center>
        {strings.title_request_follow}
      </Typography>
    </Card>
  );
}

/**
 * The radius is half of the 60 point side, which makes the tile a circle; change them together.
 */
const styles = StyleSheet.create({
  card: { margin: 16, gap: 8, paddingVertical: 28, alignItems: 'center' },
  tile: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.yellow,
  },
});
