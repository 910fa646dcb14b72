/*
 * Lists the groups shared with the other person of a direct chat, loaded anew when the room id
 * changes. An empty answer becomes a muted line, so that the titled section does not stand there
 * blank. A tap passes the whole summary to `openRoom`, not just the id, and a group without a name
 * still gets its row.
 */
import { openRoom } from '@/chat/inbox/rooms/openRoom';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet } from '@/ui/primitives';
import { BrandSection } from '@/ui/rows/BrandSection';
import { ListRow } from '@/ui/rows/ListRow';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { fetchCommonGroups } from './chatSettingsApi';
import { infoStrings } from './infoStrings';

export function CommonGroups({ roomId }: { roomId: string }) {
  const strings = usePack(infoStrings);
  const groups = useLoad([roomId], () => fetchCommonGroups(roomId));
  return (
    <BrandSection title={strings.commonGroups}>
      <Loaded source={groups}>
        {(rooms) =>
          rooms.length === 0 ? (
            <Typography color="mute" style={styles.none}>
              {strings.noCommonGroups}
            </Typography>
          ) : (
            rooms.map((room) => (
              <ListRow
                key={room.id}
                chevron
                title={room.name ?? ''}
                leading={<Avatar uri={room.avatarUrl} standIn="group" size={40} />}
                onPress={() => openRoom(room)}
              />
            ))
          )
        }
      </Loaded>
    </BrandSection>
  );
}

const styles = StyleSheet.create({ none: { paddingVertical: 12 } });
