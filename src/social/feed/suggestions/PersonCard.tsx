/*
 * Draws one suggested person as a card with a photo, a name, a detail line, a follow button and a
 * dismiss button. The follow button runs onFollow through useSubmit, which supplies its spinner,
 * but its finished look comes from memberChanges and not from the outcome of that call. The height
 * follows the system font scale, 256 at scale 1 and 286 at 1.5, and a list around the card has to
 * use the same function to leave enough room.
 */
import { PixelRatio } from 'react-native';

import type { Member } from '@/core/user/Member';
import { memberChanges } from '@/core/user/memberChanges';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useChanged } from '@/lib/useChanged';
import { useSubmit } from '@/lib/useSubmit';
import { feedStrings } from '@/social/feed/feedStrings';
import { openProfile } from '@/social/post/postNavigation';
import { profileStrings } from '@/social/profile/profileStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { SuggestedPerson } from './SuggestedPerson';

/** Its three lines of text grow with the letters, its picture does not. */
export const personCardHeight = () => 196 + 60 * PixelRatio.getFontScale();

interface Props {
  person: SuggestedPerson;
  onFollow: (userId: string) => Promise<unknown>;
  onDismiss: (userId: string) => void;
}

export function PersonCard({ person, onFollow, onDismiss }: Props) {
  const common = useStrings();
  const strings = usePack(feedStrings);
  const { id, name, username, photoUrl, mutualCount, mutualAvatarUrl } = person;
  const follow = useSubmit(() => onFollow(id));
  const { followings, pvRequested } = usePack(profileStrings);
  // The suggestion itself says nothing about following, so only the id is passed as what is known
  // of the member. Both flags can therefore be undefined.
  const { isFollowed, isRequested } = useChanged<Member>(memberChanges, { id });
  // A pending request counts as done just like a follow, and done disables the button, so the card
  // offers no way to undo either. When both flags are true the title is the one for a follow. The
  // strict comparison turns undefined into false.
  const isDone = isFollowed === true || isRequested === true;

  return (
    <View style={[styles.card, { height: personCardHeight() }]}>
      <Touchable role="link" pressedOpacity={0.9} onPress={() => openProfile(id)}>
        <UIImage source={{ uri: photoUrl }} standIn="user" style={styles.photo} />
        <Typography variant="strong" numberOfLines={1} center style={styles.name}>
          {name}
        </Typography>
        <View style={styles.detail}>
          {mutualCount > 0 && mutualAvatarUrl ? <Avatar uri={mutualAvatarUrl} size={16} /> : null}
          <Typography variant="caption" color="mute" numberOfLines={1}>
            {mutualCount > 0 ? fill(strings.mutualInCommon, { n: mutualCount }) : `@${username}`}
          </Typography>
        </View>
      </Touchable>
      <BrandButton
        small
        title={isDone ? (isFollowed ? followings : pvRequested) : common.title_follow}
        variant={isDone ? 'ghost' : 'primary'}
        disabled={isDone}
        loading={follow.busy}
        onPress={follow.submit}
        style={styles.follow}
      />
      <Touchable
        accessibilityLabel={fill(strings.dismissPerson, { name })}
        hitSlop={8}
        onPress={() => onDismiss(id)}
        style={styles.dismiss}
      >
        <Icon name="x" size={15} color={P.white} />
      </Touchable>
    </View>
  );
}

/**
 * The hidden overflow clips the square photo to the card's rounded corners. space-between pushes
 * the follow button to the bottom edge when the text leaves room, and the dismiss button is
 * absolute, so it takes no part in that layout.
 */
const styles = StyleSheet.create({
  card: {
    width: 148,
    justifyContent: 'space-between',
    marginHorizontal: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  photo: { aspectRatio: 1 },
  name: { marginTop: 8, paddingHorizontal: 8 },
  detail: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
  },
  follow: { marginHorizontal: 10, marginBottom: 10 },
  dismiss: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
