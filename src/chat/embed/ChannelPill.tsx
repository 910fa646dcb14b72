/*
 * Shows a button that leads to a member's broadcast channel, as a pill or as a round icon. The
 * channel is looked up by user id and again on return to the screen, and what is found decides the
 * label and the destination. Without a channel, only the member's own profile gets a button, which
 * leads to creating one.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import type { Channel } from '@/chat/channels/Channel';
import { getChannelByUser } from '@/chat/channels/channelsApi';
import { channelStrings } from '@/chat/channels/channelStrings';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTurn } from '@/lib/useTurn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  userId: string;
  isOwnProfile: boolean;
  /** A round button in place of the pill. */
  asIcon?: boolean;
  /**
   * Used, like `iconColor`, only by the round button.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  iconColor?: string;
}

/** Whoever is not in the channel yet passes its introduction. */
function openChannel({ id, isMember, isOwner }: Channel, userId: string) {
  navigate(isMember || isOwner ? screens.channel : screens.channelIntro, { channelId: id, userId });
}

/** Opens a member's broadcast channel, or offers to create one's own. */
export function ChannelPill({ userId, isOwnProfile, asIcon, buttonStyle, iconColor = P.ink }: Props) {
  const strings = usePack(channelStrings);
  const found = useLoad([userId], () => getChannelByUser(userId));
  useOnReturn(useIsWatched(), found.reload);
  const channel = found.data;
  const isLate = useTurn(found.status === 'loading', found.status === 'failed');
  // With no channel at hand, a running lookup or somebody else's profile means no button, so the
  // offer to create one does not flash up before the first answer.
  if (isLate || (!channel && (found.status === 'loading' || !isOwnProfile))) return null;

  const open = () => (channel ? openChannel(channel, userId) : navigate(screens.createChannel));
  if (asIcon)
    return (
      <IconButton
        icon={{ type: 'Ionicons', name: 'megaphone-outline' }}
        label={channel ? strings.channel : strings.createChannel}
        color={iconColor}
        hitSlop={12}
        onPress={open}
        style={buttonStyle}
      />
    );
  // A channel named "News" without an emoji gives "News ", which `trim` cuts to "News".
  return (
    <Chip
      icon={{ type: 'Ionicons', name: channel ? 'chatbubbles-outline' : 'add-circle-outline' }}
      label={channel ? `${channel.name} ${channel.emoji ?? ''}`.trim() : strings.createChannel}
      trailingIcon={channel ? 'chevron-right' : undefined}
      onPress={open}
      style={styles.pill}
    />
  );
}

/**
 * Keeps the pill as wide as its content where a column would stretch it.
 */
const styles = StyleSheet.create({ pill: { alignSelf: 'flex-start' } });
