import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import { Avatar } from './Avatar';

interface Props {
  uri?: string;
  name: string;
  size: number;
}

/** The picture, or without one the name's first letter on a disc. */
export function InitialAvatar({ uri, name, size }: Props) {
  if (uri) return <Avatar uri={uri} size={size} />;

  const [initial = '?'] = name.trim().replace(/^@/, '');
  return (
    <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <AntonText size={size * 0.42} style={styles.initial}>
        {initial.toUpperCase()}
      </AntonText>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
  initial: { color: P.onYellow },
});
