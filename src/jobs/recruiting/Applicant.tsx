/*
 * Shows an applicant's picture, name and headline as one link to their profile. The check mark is
 * part of the name's text, whereas the star depends on `featured`, which belongs to the
 * application and not to the user.
 */
import type { JobApplication } from '@/jobs/client/CorvInJob';
import { CORVIN_GOLD } from '@/jobs/kit/corvinColors';
import { fullName } from '@/jobs/kit/fullName';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/** Who applied. It leads to the professional profile. */
export function Applicant({ application: { user, featured } }: { application: JobApplication }) {
  // An application can come without a user. There is then no id to link to, so nothing is drawn,
  // and the card around it leaves out its message button on the same condition.
  if (!user) return null;
  return (
    <Touchable
      role="link"
      onPress={() => navigate(screens.corvinProfile, { userId: user.id })}
      style={styles.row}
    >
      <Avatar uri={user.avatarUrl} size={34} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <Typography variant="strong" numberOfLines={2} style={styles.shrinking}>
            {`${fullName(user)}${user.verified ? ' ✓' : ''}`}
          </Typography>
          {featured && <Icon type="Ionicons" name="star" size={14} color={CORVIN_GOLD} />}
        </View>
        {user.headline ? (
          <Typography variant="caption" numberOfLines={1}>
            {user.headline}
          </Typography>
        ) : null}
      </View>
    </Touchable>
  );
}

/**
 * `shrinking` lets a long name give way within its row, which leaves room for the star beside it.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinking: { flexShrink: 1 },
});
