import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Avatar } from './Avatar';

interface Props {
  uri?: string;
  name: string;
  size: number;
}

/** A round picture, or without one the name's initial on a yellow disc. */
export function LetterAvatar({ uri, name, size }: Props) {
  if (uri) return <Avatar uri={uri} size={size} />;
  const [initial = '?'] = name.replace(/^@/, '');
  return (
    <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <Typography variant="heading" color="onYellow">
        {initial.toUpperCase()}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
});
