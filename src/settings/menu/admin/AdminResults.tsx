/*
 * Turns the state of a user search into what is shown: a spinner, an error line, nothing at all,
 * or a count followed by one card per user. The search itself belongs to AdminScreen, which passes
 * its load in as `source`. Status is looked at before data, so results are not drawn while loading
 * or after a failure.
 */
import { readFailure } from '@/core/http/readFailure';
import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { AdminUserRow } from './adminSearchUsers';
import { adminStrings } from './adminStrings';

/**
 * The HTTP status for a request that the server refuses to carry out. It gets the not-authorized
 * text, and other failures get the general one.
 */
const FORBIDDEN = 403;

/**
 * An empty username becomes a dash, because `||` also catches ''. The email uses `??`, so its
 * replacement text appears just for null or undefined.
 */
function UserCard({ user }: { user: AdminUserRow }) {
  const strings = usePack(adminStrings);
  // The count may be missing, and 0 is a real count. The test below is therefore for undefined, so
  // a user with 0 followers still gets the text with both values.
  const { id, numberOfFollower: n } = user;
  return (
    <View style={styles.card}>
      <Typography variant="strong">
        {(user.username || '—') + (isCorvantaAdmin(user) ? strings.adminMark : '')}
      </Typography>
      <Typography>{user.email ?? strings.noEmail}</Typography>
      <Typography variant="caption" color="mute">
        {n === undefined ? fill(strings.id, { id }) : fill(strings.idAndFollowers, { id, n })}
      </Typography>
    </View>
  );
}

export function AdminResults({ source }: { source: Load<{ users: AdminUserRow[]; total: number }> }) {
  const strings = usePack(adminStrings);
  const { status, data, failure } = source;

  if (status === 'loading')
    return <ActivityIndicator accessibilityLabel={strings.search} color={P.onRed} style={styles.notice} />;
  if (status === 'failed') {
    return (
      <Text role="alert" style={[styles.onRed, styles.notice]}>
        {readFailure(failure).status === FORBIDDEN ? strings.notAuthorized : strings.loadFailed}
      </Text>
    );
  }
  // Covers a source that is neither loading nor failed but has no data, such as a search that has
  // not been started.
  if (!data) return null;
  // The line at the top uses `total`, not the length of `users`, so it need not equal the number
  // of cards below it.
  return (
    <>
      <Text style={styles.onRed}>
        {data.total === 1 ? strings.oneResult : fill(strings.results, { n: data.total })}
      </Text>
      {data.users.map((user) => (
        <UserCard key={user.id} user={user} />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  onRed: { fontSize: 14, color: P.onRed },
  notice: { marginVertical: 24, textAlign: 'center' },
  card: { gap: 2, padding: 14, borderRadius: 16, backgroundColor: P.bg },
});
