import type { ReactNode } from 'react';

import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const AVATAR_SIZE = 40;

interface Props {
  username?: string;
  fullName?: string;
  avatar: string;
  trailing?: ReactNode;
  onPress?: () => void;
}

export function PersonRow({ username, fullName, avatar, ...row }: Props) {
  const initial = (
    <View aria-hidden style={styles.disc}>
      <Text style={styles.initial}>{username?.charAt(0).toUpperCase() ?? '?'}</Text>
    </View>
  );
  return (
    <ListRow
      {...row}
      title={fullName ?? username ?? ''}
      subtitle={username && `@${username}`}
      leading={avatar ? <Avatar uri={avatar} size={AVATAR_SIZE} /> : initial}
    />
  );
}

const styles = StyleSheet.create({
  disc: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR_SIZE / 2,
    backgroundColor: P.yellow,
  },
  initial: { fontFamily: fonts.PoppinsBold, fontSize: 16, color: P.onYellow },
});
