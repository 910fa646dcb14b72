/*
 * Draws a poll in its bubble, takes votes on it and lets its sender close it. The card keeps no
 * votes of its own: tallyOf turns the message's poll and results into what is shown, and
 * choiceAfterTap turns a tap into the member's new choice. A vote leaves through onVote, a closing
 * through closePoll and then onPatchMeta. Both share one submit, so while either is on its way the
 * whole card is locked.
 */
import { useState } from 'react';

import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { BRAND } from '@/chat/core/BRAND';
import { closePoll } from '@/chat/core/chatApi';
import { chatFeatureError } from '@/chat/core/chatErrors';
import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { toast } from '@/ui/toast';

import { PollOption } from './PollOption';
import { choiceAfterTap, tallyOf } from './pollRules';

/**
 * The index of the tapped option, or the closing of the poll.
 */
type Move = number | 'close';

export function PollCard({ message, mine, fg, sub, handlers: { onPatchMeta, onVote } }: ContentProps) {
  const strings = usePack(bubbleStrings);
  const { id, conversationId, meta: { poll, pollResults } = {} } = message;
  // Tells which spot shows the progress. A card that is mounted anew starts without it, so it may
  // be locked by an earlier vote and show no spinner.
  const [lastMove, setLastMove] = useState<Move>();
  const { submit, busy } = useSubmit(
    async (move: Move) => {
      if (!poll) return;
      setLastMove(move);
      if (move === 'close')
        return onPatchMeta(id, {
          pollResults: await closePoll(conversationId, id),
          poll: { ...poll, closed: true },
        });
      // Sends the whole choice, not the tap. With [0] chosen, a tap on 2 sends [0, 2] if several
      // answers are allowed and [2] if not; a tap on 0 sends [], which withdraws the vote.
      await onVote(message, choiceAfterTap(pollResults?.myVotes ?? [], move, poll.multi));
    },
    {
      // An earlier vote that is still on its way would undo the next one.
      what: ['poll', conversationId, id],
      onError: (error) => toast.show(chatFeatureError(error, getStrings())),
    },
  );
  // Stays below the hooks, which React needs in the same order at each render.
  if (!poll) return null;

  // Each share is rounded by itself, so they need not add up to 100: counts of [1, 1, 1] give 33
  // three times.
  const { total, myVotes, isClosed, showsResults, percentages } = tallyOf(poll, pollResults);
  // A message with a localStatus has not been sent, so its poll can be neither voted on nor closed
  // yet.
  const isLocked = isClosed || busy || Boolean(message.localStatus);
  const hints = [
    poll.anonymous ? strings.pollAnonymous : strings.pollPublic,
    poll.multi && strings.pollMulti,
    isClosed && strings.pollClosedTag,
  ];

  // An option's index is its key, the number that is voted for and its place in the percentages,
  // so the options must be drawn in the order of the poll.
  return (
    <View style={styles.card}>
      <View>
        <Text style={[styles.question, { color: fg }]}>{poll.question}</Text>
        <Text style={[styles.hint, { color: sub }]}>{dotted(...hints)}</Text>
      </View>
      {poll.options.map((text, index) => (
        <PollOption
          key={index}
          text={text}
          chosen={myVotes.includes(index)}
          percentage={showsResults ? percentages[index] : undefined}
          busy={busy && lastMove === index}
          disabled={isLocked}
          fg={fg}
          accent={mine ? fg : BRAND.red}
          onPress={() => submit(index)}
        />
      ))}
      <View style={styles.footer}>
        <Text style={[styles.total, { color: sub }]}>
          {total === 1 ? strings.pollOneVote : `${total} ${strings.pollVotes}`}
        </Text>
        {mine && !isClosed && (
          <Touchable hitSlop={12} disabled={isLocked} onPress={() => submit('close')}>
            <Text style={[styles.close, { color: fg }]}>
              {busy && lastMove === 'close' ? '…' : strings.pollClose}
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minWidth: 220, maxWidth: 300, gap: 8, paddingBottom: 2 },
  question: { fontFamily: fonts.PoppinsBold, fontSize: 15 },
  hint: { fontSize: 10, letterSpacing: 0.5, textTransform: 'uppercase' },
  footer: { flexDirection: 'row', justifyContent: 'space-between' },
  total: { fontSize: 12 },
  close: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12, textDecorationLine: 'underline' },
});
