/*
 * Draws a song's cover, or a green tile with a note when it has no picture, and a round badge with
 * the same note. Both fall back on one shared style for the colour and the centring, so a change
 * there shows in both.
 */
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SPOTIFY_GREEN = '#1DB954';

export function SongCover({ uri }: { uri?: string }) {
  if (uri) return <UIImage source={{ uri }} style={styles.cover} />;
  return (
    <View aria-hidden style={[styles.cover, styles.blank]}>
      <Text style={styles.note}>♫</Text>
    </View>
  );
}

/** The service's mark, for the top of its search. */
export function SpotifyBadge() {
  // The note is decoration, so it is hidden from screen readers.
  return (
    <View aria-hidden style={[styles.badge, styles.blank]}>
      <Text style={styles.note}>♫</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { width: 46, height: 46, borderRadius: 8 },
  badge: { width: 36, height: 36, borderRadius: 18 },
  blank: { alignItems: 'center', justifyContent: 'center', backgroundColor: SPOTIFY_GREEN },
  note: { fontSize: 20, color: P.black },
});
