/*
 * Shows the signed-in member above the post form, with a chip that opens the choice of audience.
 * The audience is held by the parent: a choice goes up through `onPostTypeChange` and comes back
 * as `postType`. Only whether the sheet is open is kept here.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { AUDIENCES, Publicmodel } from '@/social/compose/access/Publicmodel';
import { composeStrings } from '@/social/compose/composeStrings';
import { Chip } from '@/ui/buttons/Chip';
import { Avatar } from '@/ui/images/Avatar';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { PostType } from './PostFields';

interface Props {
  /** When the post was written, if it is not new. */
  time?: string;
  /**
   * Picks both the icon in `AUDIENCES` and the label in the strings, so a new type needs an entry
   * in each.
   */
  postType: PostType;
  onPostTypeChange: (postType: PostType) => void;
}

export function AuthorRow({ time, postType, onPostTypeChange }: Props) {
  const strings = usePack(composeStrings);
  // May be missing, in which case the row still renders, without a name or a picture address.
  const user = useCurrentUser();
  const sheet = useSheet();

  return (
    <View style={styles.row}>
      <Avatar uri={user?.avatarUrl} />
      <View style={styles.name}>
        <Typography variant="strong" numberOfLines={1}>
          {user?.username}
        </Typography>
        {time ? <Typography variant="caption">{time}</Typography> : null}
      </View>
      <Chip
        icon={AUDIENCES[postType].icon}
        trailingIcon="chevron-down"
        label={strings[postType]}
        onPress={sheet.open}
      />
      <Publicmodel
        isVisible={sheet.visible}
        selected={postType}
        onSelectPublic={onPostTypeChange}
        onClose={sheet.close}
      />
    </View>
  );
}

/**
 * `flex: 1` gives the name the space that is left, which keeps the chip at the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
