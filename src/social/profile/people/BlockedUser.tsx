/*
 * Lists the members who are blocked and lets each be unblocked. The server sends them whole, so
 * usePagedList gets a single page with hasMore false. An unblock is sent first and the list is
 * read again afterwards; the screen takes no row out by itself. All rows share one submit, so
 * there is one loader for the screen and not one for each row.
 */
import { getName } from '@/core/format/names';
import { usePack } from '@/i18n/usePack';
import { usePagedList } from '@/lib/usePagedList';
import { useSubmit } from '@/lib/useSubmit';
import { profileStrings } from '@/social/profile/profileStrings';
import { unblockUser } from '@/social/safety/safetyApi';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { Typography } from '@/ui/text/Typography';

import { getListOfBlcokedUser } from './peopleApi';

export function BlockedUser() {
  const strings = usePack(profileStrings);
  // getListOfBlcokedUser takes no arguments, so whatever page or offset the list asks for has no
  // effect on the request.
  const blocked = usePagedList(['blocked-users'], getListOfBlcokedUser);
  // The reload is chained to success: if unblockUser rejects, the list is not read again and the
  // row stays. Returning the chain makes the unblock and the reload one action for useSubmit.
  const unBlockUser = useSubmit((userId: string) => unblockUser(userId).then(blocked.reload));

  return (
    <BrandScreen title={strings.blockUser} scroll={false}>
      <PagedList
        source={blocked}
        contentContainerStyle={styles.list}
        empty={
          <Card>
            <Typography color="mute" center>
              {strings.Thernoblockeduser}
            </Typography>
          </Card>
        }
        renderItem={({ item }) => (
          <Card style={styles.card}>
            <UserAvatar image={item.avatarUrl} size={48} />
            <ListRow
              title={getName(item)}
              subtitle={item.username && `@${item.username}`}
              action={
                <BrandButton
                  small
                  variant="secondary"
                  title={strings.unBlock}
                  onPress={() => unBlockUser.submit(item.id)}
                />
              }
              style={styles.row}
            />
          </Card>
        )}
      />
      {unBlockUser.busy && <CustomLoader />}
    </BrandScreen>
  );
}

/**
 * The card sets picture and row side by side, and flex: 1 gives the row the width that the picture
 * leaves.
 */
const styles = StyleSheet.create({
  list: { padding: 16, paddingBottom: 60 },
  card: { gap: 12, marginBottom: 12, paddingVertical: 4, flexDirection: 'row', alignItems: 'center' },
  row: { flex: 1 },
});
