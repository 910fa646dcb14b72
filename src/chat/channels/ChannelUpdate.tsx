/*
 * Draws one update of a channel: the owner's picture, a bubble with a preview and text, the
 * reactions, the time and, on the newest one, how many have seen it. Everything comes in through
 * props and nothing is kept here. A tap on a reaction travels up with the message id and the
 * emoji, and the new state comes back down as a changed message, so the parent decides whether the
 * tap adds or removes.
 */
import dayjs from 'dayjs';

import { PlayBadge } from '@/chat/bubbles/PlayBadge';
import { compactCount } from '@/core/format/compactCount';
import { cleanProfileUrl } from '@/core/format/urls';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { Channel, ChannelMessage } from './Channel';
import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

/**
 * The second character asks for the coloured form of the heart. It is part of the string, so a
 * heart stored without it would not match in myReactions.
 */
const HEART = '\u2764\uFE0F';
/**
 * Further reactions are not drawn, even if the viewer's own is among them; the order of the list
 * decides.
 */
const SHOWN_REACTIONS = 4;

interface Props {
  message: ChannelMessage;
  owner: Channel['owner'];
  /**
   * Governs just the line about who has seen the update, which also needs a count above 0.
   */
  isNewest: boolean;
  mayReact: boolean;
  onReact: (messageId: string, emoji: string) => void;
}

export function ChannelUpdate({ message, owner, isNewest, mayReact, onReact }: Props) {
  const strings = usePack(channelStrings);
  const { id, content, files, createdAt, seenCount } = message;
  // Only the first file is previewed. With no files it is undefined, hence the optional reads that
  // follow.
  const [file] = files;
  // The thumbnail is preferred and the file's own address stands in for it. With neither, the
  // bubble holds just the text.
  const preview = file?.thumbnailUrl ?? file?.url;
  const picture = cleanProfileUrl(owner.avatarUrl);

  // A missing picture leaves a blank circle of the same 32 points, so the bubbles stay in line.
  // The time reads like "Mon 3:05 PM", and is empty without a date.
  return (
    <View style={styles.row}>
      {picture ? <Avatar uri={picture} size={32} /> : <View style={[styles.blank, look.bubble]} />}
      <View style={styles.body}>
        <View style={[styles.bubble, look.bubble]}>
          {preview ? (
            <View>
              <UIImage source={{ uri: preview }} standIn="picture" style={styles.preview} />
              {file?.mimetype?.includes('video') && (
                <View style={styles.play}>
                  <PlayBadge size={44} />
                </View>
              )}
            </View>
          ) : null}
          {content ? <Typography style={[styles.text, look.text]}>{content}</Typography> : null}
        </View>
        <Reactions message={message} mayReact={mayReact} onReact={(emoji) => onReact(id, emoji)} />
        <Typography variant="caption" style={look.mute}>
          {createdAt ? dayjs(createdAt).format('ddd h:mm A') : ''}
        </Typography>
        {isNewest && seenCount > 0 && (
          <Typography variant="caption" style={look.mute}>
            {fill(strings.seenBy, { count: compactCount(seenCount) })}
          </Typography>
        )}
      </View>
    </View>
  );
}

interface ReactionsProps {
  message: ChannelMessage;
  mayReact: boolean;
  onReact: (emoji: string) => void;
}

/**
 * Those who may not react still see the pills, but disabled, and get no smile button.
 */
function Reactions({ message: { reactions, myReactions }, mayReact, onReact }: ReactionsProps) {
  const strings = usePack(channelStrings);
  return (
    <View style={styles.reactions}>
      {reactions.slice(0, SHOWN_REACTIONS).map(({ emoji, count }) => {
        // Decides both the accent colour and the selected state, so a pill and what a tap on it
        // will do agree.
        const isMine = myReactions.includes(emoji);
        // The emoji is the key, so the list must hold one entry with a count per emoji.
        return (
          <Touchable
            key={emoji}
            selected={isMine}
            disabled={!mayReact}
            hitSlop={4}
            onPress={() => onReact(emoji)}
            style={[styles.pill, { backgroundColor: isMine ? LOOK.accent : LOOK.surface }]}
          >
            <Text style={[styles.count, look.text]}>{`${emoji} ${compactCount(count)}`}</Text>
          </Touchable>
        );
      })}
      {mayReact && (
        <IconButton icon="smile" label={strings.react} color={LOOK.mute} onPress={() => onReact(HEART)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  blank: { width: 32, height: 32, borderRadius: 16 },
  body: { flex: 1, alignItems: 'flex-start', gap: 4 },
  bubble: { maxWidth: '94%', borderRadius: 18, overflow: 'hidden' },
  preview: { width: 260, maxWidth: '100%', aspectRatio: 1 },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { paddingHorizontal: 14, paddingVertical: 10 },
  reactions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  pill: { minHeight: 32, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 16 },
  count: { fontSize: 13 },
});
