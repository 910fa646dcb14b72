import { channelStrings } from '@/chat/channels/channelStrings';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet } from '@/ui/primitives';

/** A member's broadcast channel. @provisional It looks none up, and only offers to create one. */
export function ChannelPill({ isOwnProfile: isOwn }: { userId: string; isOwnProfile: boolean }) {
  const strings = usePack(channelStrings);
  if (!isOwn) return null;
  return (
    <Chip
      icon="radio"
      label={strings.createChannel}
      onPress={() => navigate(screens.createChannel)}
      style={styles.pill}
    />
  );
}

const styles = StyleSheet.create({ pill: { alignSelf: 'flex-start' } });
