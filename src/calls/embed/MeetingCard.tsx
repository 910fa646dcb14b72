/*
 * Draws a meeting as a card in a chat, with a button to join while it runs. What is drawn comes
 * from the sent meta with later socket news laid over it, and the news is kept beside the sent
 * object it belongs to. Both socket events go to one handler, which takes in news of this card's
 * meeting alone and sets the state, so that the card is drawn again. The state text, the badges
 * and the button all follow from the merged meta.
 */
import { useState } from 'react';

import { isRecording } from '@/calls/meetings/MeetingRecord';
import type { MessageMeta } from '@/chat/core/MessageMeta';
import { readMessageMeta } from '@/chat/core/MessageMeta';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { CardRow } from '@/ui/rows/CardRow';
import { P } from '@/ui/theme/P';

import { meetingCardStrings } from './meetingCardStrings';

interface Props {
  meta: MessageMeta | undefined;
  title: string;
  /** When the message was sent. */
  timeText: string;
  fg: string;
  sub: string;
}

/** A meeting in a chat. It follows the meeting as long as it is drawn. */
export function MeetingCard({ meta: sent, title, timeText, fg, sub }: Props) {
  const { meetTitle } = useStrings();
  const strings = usePack(meetingCardStrings);
  // What the chat has loaded since counts for more than the news from before.
  const [news, setNews] = useState<{ of: MessageMeta | undefined; meta: MessageMeta }>();
  // News counts while sent is the same object as when the news came. A new object from the chat
  // fails the comparison, and the old news is then passed over without being cleared.
  const meta = news?.of === sent ? { ...sent, ...news?.meta } : (sent ?? {});

  function hear(payload: unknown) {
    const event = readRecord(unwrapData(payload));
    const id = readId(event.meetingId);
    // An event without an id is dropped, so it can't match a card whose own meetingId is missing.
    // The merge starts from meta and not from sent, so that fields from earlier news stay.
    if (id && id === meta.meetingId) setNews({ of: sent, meta: { ...meta, ...readMessageMeta(event) } });
  }
  useSocketEvent('MEETING_UPDATED', hear);
  useSocketEvent('MEETING_ENDED', hear);

  // Without a meetingCode the button is still drawn, but a press does nothing.
  const { status, locked, meetingCode } = meta;
  // A missing status counts as running, so a card with no meta at all offers the button too.
  const isRunning = status !== 'ended';
  const state = isRunning ? strings.meetInProgress : strings.meetEndedShort;
  return (
    <View style={styles.card}>
      <CardRow
        fg={fg}
        sub={sub}
        icon="video"
        leading={
          <View style={[styles.disc, isRunning && styles.running]}>
            <Icon name="video" size={17} color={P.white} />
          </View>
        }
        title={title || meetTitle}
        subtitle={`${state} · ${timeText}`}
      />
      {isRunning && (isRecording(meta) || locked) && (
        <View style={styles.badges}>
          {isRecording(meta) && (
            <Text style={[styles.badge, { color: fg }]}>
              <Text style={styles.dot}>● </Text>
              {strings.meetRecordingBadge}
            </Text>
          )}
          {locked && (
            <View style={styles.lock}>
              <Icon name="lock" size={12} color={fg} />
              <Text style={[styles.badge, { color: fg }]}>{strings.meetLockedBadge}</Text>
            </View>
          )}
        </View>
      )}
      {isRunning && (
        <BrandButton
          small
          title={strings.meetJoin}
          onPress={() => meetingCode && navigate(screens.meeting, { code: meetingCode })}
        />
      )}
    </View>
  );
}

/**
 * The radius of 17 is half of 34, which makes the disc a circle. The running style comes later in
 * the array, so its red wins over the grey.
 */
const styles = StyleSheet.create({
  card: { gap: 8, minWidth: 210 },
  disc: {
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(120,120,128,0.7)',
  },
  running: { backgroundColor: P.red },
  badges: { flexDirection: 'row', gap: 12 },
  badge: { fontSize: 12 },
  dot: { color: '#E53935' },
  lock: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
