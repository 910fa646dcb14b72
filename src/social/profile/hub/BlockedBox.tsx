/*
 * Stands in for the whole profile of a member the viewer has blocked, and offers the way back. It
 * keeps no blocked flag of its own: MemberProfile shows it while the record says blockedByMe, and
 * its onUnblocked clears that flag.
 */
import type { Member } from '@/core/user/Member';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { profileStrings } from '@/social/profile/profileStrings';
import { unblockUser } from '@/social/safety/safetyApi';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  user: Member;
  onUnblocked: () => void;
}

export function BlockedBox({ user, onUnblocked }: Props) {
  const strings = usePack(profileStrings);
  // onUnblocked is chained after the request, so a failed unblock leaves the box in place. The
  // button's loading state follows the same submit.
  const unblock = useSubmit(() => unblockUser(user.id).then(onUnblocked));

  return (
    <View style={styles.page}>
      <Card bold style={styles.box}>
        <Typography role="heading" variant="title" center>
          {strings.blockedTitle}
        </Typography>
        <Typography variant="strong" center>
          @{user.username}
        </Typography>
        <Typography color="mute" center>
          {strings.blockedText}
        </Typography>
        <BrandButton title={strings.unBlock} loading={unblock.busy} onPress={() => unblock.submit()} />
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  box: { margin: 16, gap: 12 },
});
