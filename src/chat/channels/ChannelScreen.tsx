/*
 * Finds a channel by its own id or by its owner's, then shows its updates with what the viewer may
 * do there. Two loads feed the screen: the channel, which the title and the join bar share, and
 * its messages, which the open channel keeps. Reactions, posts and joins edit those loaded copies
 * in place, and coming back to the screen reads both again. Each local edit therefore has to hold
 * up when a fresh copy arrives before or after it.
 */
import { uniqBy } from 'es-toolkit';
import { useEffect } from 'react';

import { InvertedList } from '@/chat/direct/messages/InvertedList';
import { compactCount } from '@/core/format/compactCount';
import { dotted } from '@/core/format/dotted';
import { cleanProfileUrl } from '@/core/format/urls';
import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { type Load, useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IconButton } from '@/ui/buttons/IconButton';
import { Avatar } from '@/ui/images/Avatar';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { type Channel, type ChannelMessage, withOwnReaction } from './Channel';
import { ChannelButton } from './ChannelButton';
import { ChannelComposer } from './ChannelComposer';
import { ChannelFrame } from './ChannelFrame';
import { ChannelNotice } from './ChannelNotice';
import {
  channelUpdates,
  getChannel,
  getChannelByUser,
  getChannelMessages,
  joinChannel,
  reactToUpdate,
  seenChannelMessage,
} from './channelsApi';
import { channelStrings } from './channelStrings';
import { ChannelUpdate } from './ChannelUpdate';
import { LOOK, look } from './look';

/**
 * How many updates a member reports as seen for a list. The newest come first, so they are taken
 * from the front.
 */
const MARKED_SEEN = 10;
const NOT_FOUND = 404;

/** Nothing when there is no such channel, or no longer. */
async function findChannel(channelId?: string, userId?: string): Promise<Channel | null> {
  // The channel id wins when both are given. With neither, the answer is null, as for a channel
  // that does not exist.
  if (channelId)
    return getChannel(channelId).catch((error: unknown) => {
      // A 404 becomes a result, which shows the notice without a retry. Other errors are thrown
      // on, so that the load fails and a retry is offered.
      if (readFailure(error).status === NOT_FOUND) return null;
      throw error;
    });
  return userId ? getChannelByUser(userId) : null;
}

export const channelTitle = ({ name, emoji }: Channel) => (emoji ? `${name} ${emoji}` : name);

export function ChannelScreen() {
  const common = useStrings();
  const strings = usePack(channelStrings);
  const { channelId, userId } = useRouteParams(screens.channel);
  const found = useLoad([channelId ?? '', userId ?? ''], () => findChannel(channelId, userId));
  // Undefined means not loaded and null means no such channel, which is why the notice below tests
  // for null strictly.
  const channel = found.data;

  // The key on OpenChannel gives another channel a fresh component, so nothing of the last one's
  // list stays behind.
  return (
    <ChannelFrame
      middle={<ChannelTitle channel={channel} />}
      right={<IconButton icon="bell" label={common.notifications} color={LOOK.text} />}
    >
      {found.status === 'loading' && <ActivityIndicator color={LOOK.accent} style={styles.loading} />}
      {found.status === 'failed' && <ChannelNotice onRetry={() => void found.reload()} />}
      {channel === null && <ChannelNotice text={strings.notAvailable} />}
      {channel && <OpenChannel key={channel.id} channel={channel} source={found} />}
    </ChannelFrame>
  );
}

function ChannelTitle({ channel }: { channel?: Channel | null }) {
  const strings = usePack(channelStrings);
  const picture = cleanProfileUrl(channel?.owner.avatarUrl);
  // Stays empty until there is a channel, and the caption is then left out. A count of 1 has its
  // own wording; 5 gives "5 members", shown after the owner's name as "maya · 5 members".
  const count =
    channel &&
    (channel.memberCount === 1
      ? strings.memberOne
      : `${compactCount(channel.memberCount)} ${strings.members}`);
  return (
    <View style={styles.title}>
      {picture ? <Avatar uri={picture} size={38} /> : <View style={[styles.blank, look.bubble]} />}
      <View style={styles.names}>
        <Typography role="heading" variant="strong" numberOfLines={1} style={look.text}>
          {channel ? channelTitle(channel) : strings.channel}
        </Typography>
        {count ? (
          <Typography variant="caption" numberOfLines={1} style={look.mute}>
            {dotted(channel.owner.username, count)}
          </Typography>
        ) : null}
      </View>
    </View>
  );
}

interface OpenChannelProps {
  channel: Channel;
  /**
   * The screen's own load rather than a copy, so that a join or a reload here also changes the
   * title.
   */
  source: Load<Channel | null>;
}

function OpenChannel({ channel, source }: OpenChannelProps) {
  const strings = usePack(channelStrings);
  const { id, isMember, isOwner, owner } = channel;
  const updates = useLoad([id], () => getChannelMessages(id));
  const { data: messages, update } = updates;
  const newest = messages?.[0];

  /** Others join, post and react meanwhile. */
  function reload() {
    // The member count comes with the channel and the reactions with the messages, so both are
    // read.
    void source.reload();
    void updates.reload();
  }
  useOnReturn(useIsWatched(), reload);

  useEffect(() => {
    // An owner who is not marked as a member reports nothing, and neither does a visitor.
    if (isMember)
      for (const message of messages?.slice(0, MARKED_SEEN) ?? []) void seenChannelMessage(message.id);
  }, [isMember, messages]);

  // What the owner has seen posted, they post again on purpose.
  useEffect(() => {
    if (isOwner && messages) void channelUpdates.noteSeen(messages.map((message) => message.id));
  }, [isOwner, messages]);

  function react(messageId: string, emoji: string) {
    // The wanted state is the opposite of what is shown now: with only a thumbs-up held, a heart
    // gives true, and a second tap then gives false. A message that is not in the list counts as
    // not reacted to.
    const isOn = !messages?.find((message) => message.id === messageId)?.myReactions.includes(emoji);
    // Sets a given state and does not flip it, because the same state is shown again after the
    // answer. withOwnReaction has to bear being applied twice.
    const show = (isShown: boolean) =>
      update((list) =>
        list.map((message) =>
          message.id === messageId ? withOwnReaction(message, emoji, isShown) : message,
        ),
      );
    // Shown before the request is sent, so the tap is felt at once; a failure puts the opposite
    // back.
    show(isOn);
    // The list may have been read again before the server knew of it.
    void reactToUpdate(id, messageId, emoji, isOn).then(
      () => show(isOn),
      () => show(!isOn),
    );
  }

  async function post(content: string) {
    // The service may leave out an empty list, which only a look can tell.
    const known = messages?.length ? messages : undefined;
    // A rejection goes through to the composer, which tells by it that nothing was posted. On
    // success uniqBy keeps the first of two equal ids: posting 3 onto 3, 2, 1 gives 3, 2, 1 with
    // the posted copy in front.
    const posted = await channelUpdates.begin()({ channelId: id, content }, known);
    // The list that was loading may have it already.
    if (posted) update((list) => uniqBy([posted, ...list], (message) => message.id));
  }

  const renderUpdate = (message: ChannelMessage) => (
    <ChannelUpdate
      message={message}
      owner={owner}
      isNewest={message.id === newest?.id}
      mayReact={isMember || isOwner}
      onReact={react}
    />
  );

  // Messages are tested before the status, so a list that is there is drawn even if the load is
  // marked as failed. An empty list counts as loaded and shows its own notice. The owner gets the
  // composer, a visitor the join bar, and a plain member neither.
  return (
    <>
      {messages ? (
        <View style={styles.updates}>
          <InvertedList
            items={messages}
            followsNewest={isOwner}
            empty={<ChannelNotice text={strings.noUpdates} />}
            renderItem={renderUpdate}
          />
        </View>
      ) : updates.status === 'failed' ? (
        <ChannelNotice onRetry={() => void updates.reload()} />
      ) : (
        <ActivityIndicator color={LOOK.accent} style={styles.loading} />
      )}
      {isOwner && (
        <ChannelComposer channelId={id} newest={newest?.content} onPost={post} onSettled={reload} />
      )}
      {!isOwner && !isMember && <JoinBar channelId={id} source={source} />}
    </>
  );
}

function JoinBar({ channelId, source }: { channelId: string } & Pick<OpenChannelProps, 'source'>) {
  const strings = usePack(channelStrings);
  const joining = useSubmit(
    async () => {
      // If this throws, the update below is skipped and the count stays. Otherwise 5 becomes 6 for
      // someone not yet marked as a member, while a channel already reloaded with them in it keeps
      // its 6.
      await joinChannel(channelId);
      // A member who has been away since may be counted already.
      source.update((now) =>
        now && !now.isMember ? { ...now, isMember: true, memberCount: now.memberCount + 1 } : now,
      );
    },
    () => toast.show(strings.joinFailed, toast.LONG),
  );
  return (
    <View style={[styles.joinBar, look.bar]}>
      <Typography variant="caption" style={[styles.hint, look.mute]}>
        {strings.onlyMembers}
      </Typography>
      <ChannelButton title={strings.join} loading={joining.busy} onPress={() => joining.submit()} />
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  blank: { width: 38, height: 38, borderRadius: 19 },
  names: { flex: 1 },
  updates: { flex: 1 },
  joinBar: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  hint: { flex: 1 },
});
