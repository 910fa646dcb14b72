/*
 * Turns a `CardPicture` into a round image of one size: an avatar for an object, the logo for
 * 'appLogo', and a tinted icon for the remaining marks.
 */
import { env } from '@/env';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { AppLogo } from '@/ui/marks/AppLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { CardPicture } from './cardContent';

const SIZE = 44;

/**
 * `as const` keeps the colour names literal, which lets `P[fill]` and `P[ink]` be checked against
 * the theme.
 */
const GLYPHS = {
  payinSuccess: { name: 'download', fill: 'successSoft', ink: 'success' },
  payoutSuccess: { name: 'upload', fill: 'infoSoft', ink: 'info' },
  payinFail: { name: 'alert-triangle', fill: 'dangerSoft', ink: 'danger' },
  swapPayin: { name: 'repeat', fill: 'yellowSoft', ink: 'accent' },
} as const;

export function NotificationPicture({ picture }: { picture: CardPicture }) {
  // The default avatar replaces a missing `uri`, not an empty one.
  if (typeof picture === 'object') return <Avatar uri={picture.uri ?? env.defaultAvatarUrl} size={SIZE} />;
  if (picture === 'appLogo')
    return (
      <View style={styles.disc}>
        <AppLogo size={SIZE} />
      </View>
    );

  // Both returns above have narrowed `picture` to the keys of `GLYPHS`, so a new `CardMark` also
  // needs an entry there or a branch of its own.
  const { name, fill, ink } = GLYPHS[picture];
  return (
    <View style={[styles.disc, { backgroundColor: P[fill] }]}>
      <Icon name={name} size={20} color={P[ink]} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
