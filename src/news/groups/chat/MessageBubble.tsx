/*
 * Draws one chat message: who wrote it and when, the message it replies to, its body, and a chip
 * for each emoji it received. The message holds only its own content; pins, reactions, votes,
 * answers and quoted messages are looked up by the bubble in the chat's fold. Taps go back through
 * the chat's mark, and the menu is left to the parent through onMore. The body is chosen by a
 * helper component according to the kind of message.
 */
import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { FlagDot } from '@/news/countries/FlagDot';
import { groupStrings } from '@/news/groups/groupStrings';
import type { HiddenGroupMessage } from '@/news/groups/store/HiddenGroup';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { EventView } from './EventView';
import { MediaView } from './MediaView';
import { PollView } from './PollView';
import { useExcerpt } from './useExcerpt';
import type { GroupChat } from './useGroupChat';

interface Props {
  message: HiddenGroupMessage;
  chat: GroupChat;
  /** Opens what can be done with the message. */
  onMore: (message: HiddenGroupMessage) => void;
}

export function MessageBubble({ message, chat, onMore }: Props) {
  const strings = useStrings();
  const locale = useLocale();
  const excerptOf = useExcerpt();
  const { id, decrypted, country, city, alias, createdAt, replyTo } = message;
  // isReacting is asked per message and emoji, so a chip that is busy does not lock the others.
  const { fold, group, mark, isReacting } = chat;
  // Without the check for undefined, a group that has no me would match a message that has no
  // author.
  const isMine = group?.me !== undefined && message.author === group.me;
  // A reply whose original is not in the fold yields undefined and is drawn without a quote.
  const quoted = replyTo === null ? undefined : fold.byId.get(replyTo);
  // Spreading turns the message's map into pairs of emoji and count for the chips; a message
  // without reactions gives an empty list and no chip row.
  const reactions = [...(fold.reactions.get(id) ?? [])];
  // Offered only for decrypted messages, by the button and the long press alike.
  const more = () => onMore(message);

  return (
    <View style={[styles.row, isMine && styles.mineRow]}>
      {/* The menu has a button of its own, so the long press is only a shortcut. */}
      <Pressable
        role="none"
        tabIndex={-1}
        onLongPress={decrypted ? more : undefined}
        style={[styles.bubble, isMine && styles.mine]}
      >
        <View style={styles.meta}>
          <FlagDot country={country} size={16} />
          {city ? (
            <Typography variant="strong" numberOfLines={1} style={styles.name}>
              {city}
            </Typography>
          ) : null}
          {alias ? (
            <Typography numberOfLines={1} style={styles.name}>
              · {alias}
            </Typography>
          ) : null}
          <View style={styles.space} />
          <Typography variant="caption">
            {fold.pinned.includes(message) ? '📌 ' : ''}
            {createdAt ? localDate(createdAt, locale).format('D MMM LT') : ''}
          </Typography>
          {decrypted && (
            <IconButton icon="more-horizontal" label={strings.more} size={18} color={P.mute} onPress={more} />
          )}
        </View>
        {quoted ? (
          <View style={styles.quote}>
            <Typography variant="caption" numberOfLines={2}>
              {quoted.city ? `${quoted.city}: ` : ''}
              {excerptOf(quoted)}
            </Typography>
          </View>
        ) : null}
        <MessageBody message={message} chat={chat} />
      </Pressable>
      {reactions.length > 0 && (
        <View style={styles.reactions}>
          {reactions.map(([emoji, count]) => (
            <Chip
              key={emoji}
              label={`${emoji} ${count}`}
              selected={fold.myReactions.get(id)?.has(emoji)}
              aria-busy={isReacting(id, emoji)}
              disabled={isReacting(id, emoji)}
              onPress={() => mark({ k: 'react', t: id, e: emoji })}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Picks the body by first match, so the order matters: whether the message could be decrypted is
 * tested before its content is looked at. Kind and payload must both be there. A poll message
 * without its poll falls through to the plain text at the end, as does a kind not handled here.
 */
function MessageBody({ message, chat }: Pick<Props, 'message' | 'chat'>) {
  const strings = usePack(groupStrings);
  const { id, decrypted, kind, text, media, poll, event } = message;
  const { fold, copies, mark } = chat;

  if (!decrypted)
    return (
      <Typography color="mute" style={styles.sealed}>
        {strings.undecryptable}
      </Typography>
    );
  // The caption is drawn only when there is text, so a bare photo leaves no empty line.
  if (kind === 'media' && media)
    return (
      <>
        <MediaView media={media} copies={copies} />
        {text ? <Typography selectable>{text}</Typography> : null}
      </>
    );
  // Votes are found by the id of the poll's message, and a vote names its option by position, so
  // tapping the third option sends i = 2.
  if (kind === 'poll' && poll)
    return <PollView poll={poll} votes={fold.votes.get(id)} onVote={(i) => mark({ k: 'vote', t: id, i })} />;
  if (kind === 'event' && event)
    return (
      <EventView
        event={event}
        id={id}
        answers={fold.rsvp.get(id)}
        onAnswer={(a) => mark({ k: 'rsvp', t: id, a })}
      />
    );
  return <Typography selectable>{text}</Typography>;
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: 4, paddingHorizontal: 12, paddingVertical: 5 },
  mineRow: { alignItems: 'flex-end' },
  bubble: {
    minWidth: 180,
    maxWidth: '92%',
    gap: 6,
    paddingHorizontal: 12,
    paddingBottom: 10,
    borderRadius: 16,
    backgroundColor: P.surfaceAlt,
  },
  mine: { backgroundColor: P.infoSoft },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 36 },
  name: { flexShrink: 1 },
  space: { flexGrow: 1 },
  quote: { paddingStart: 8, borderStartWidth: 2, borderStartColor: P.mute },
  sealed: { fontStyle: 'italic' },
  reactions: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
