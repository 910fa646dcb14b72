/*
 * Draws a poll with a bar, a count and a tap target for each option, and the total below. It keeps
 * no state: the votes come in already counted, and a tap only reports the option's index to the
 * caller.
 */
import { usePack } from '@/i18n/usePack';
import type { PollVotes } from '@/news/groups/store/foldMessages';
import type { HiddenGroupPoll } from '@/news/groups/store/HiddenGroup';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { groupChatText } from './groupChatStrings';

interface Props {
  poll: HiddenGroupPoll;
  /**
   * Undefined when the caller has no votes for this poll; then no option is marked as mine.
   */
  votes: PollVotes | undefined;
  onVote: (index: number) => void;
}

export function PollView({ poll, votes, onVote }: Props) {
  const strings = usePack(groupChatText);
  // An option that nobody has voted for may be absent from the counts.
  const countOf = (index: number) => votes?.counts[index] ?? 0;
  // Sums over the poll's own options, so a count at an index the poll lacks is left out. Counts of
  // 2 and 1 give a total of 3 and bars of 67% and 33%; with a total of 0 the bars get 0% instead
  // of a division by zero.
  const total = poll.o.reduce((sum, _option, index) => sum + countOf(index), 0);

  return (
    <View style={styles.poll}>
      <Typography variant="strong" color="success">
        📊 {strings.poll}
      </Typography>
      <Typography variant="heading">{poll.q}</Typography>
      {poll.o.map((option, index) => (
        <Touchable
          key={index}
          selected={votes?.mine === index}
          onPress={() => onVote(index)}
          style={[styles.option, votes?.mine === index && styles.mine]}
        >
          <View
            style={[styles.bar, { width: `${total ? Math.round((countOf(index) / total) * 100) : 0}%` }]}
          />
          <Typography>
            {option}
            <Typography variant="caption"> · {countOf(index)}</Typography>
          </Typography>
        </Touchable>
      ))}
      <Typography variant="caption">
        {total} {total === 1 ? strings.vote : strings.votes}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  poll: { gap: 8 },
  option: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 2,
    borderColor: P.line,
    borderRadius: 10,
    overflow: 'hidden',
  },
  mine: { borderColor: P.success },
  bar: { position: 'absolute', top: 0, bottom: 0, start: 0, backgroundColor: P.successSoft },
});
