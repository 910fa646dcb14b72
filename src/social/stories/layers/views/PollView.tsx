/*
 * Draws a poll as a card with one row per option, either open for a vote or showing results. The
 * owner and a member who has voted see the results, and their rows take no press. A press only
 * calls live.onVote; nothing is counted here, so the rows change when a new live.state comes in.
 */
import { usePack } from '@/i18n/usePack';
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { FAINT_INK, look } from './look';
import { StickerCard } from './StickerCard';
import { StickerTap } from './StickerTap';

export function PollView({ layer, live }: LayerViewProps<'poll'>) {
  const strings = usePack(stickerStrings);
  const { counts = [], total = 0, myVote } = live?.state ?? {};
  // Compared with undefined because a vote for the first option is 0.
  const showsResults = live?.isOwner || myVote !== undefined;
  // Leaving vote undefined turns the option rows into plain views that let touches through.
  const vote = showsResults ? undefined : live?.onVote;

  return (
    <StickerCard question={layer.question}>
      {layer.options.map((option, index) => {
        // A total of 0 gives 0 percent instead of a division by zero, and an option without a
        // count has no votes. Each option is rounded alone, so the sum may miss 100: one vote on
        // each of three options shows 33, 33 and 33.
        const percent = total > 0 ? Math.round(((counts[index] ?? 0) / total) * 100) : 0;
        const isMine = index === myVote;
        return (
          <StickerTap
            key={index}
            onPress={vote && (() => vote(index))}
            style={[styles.option, isMine && styles.mine]}
          >
            {showsResults && (
              <View
                style={[
                  styles.bar,
                  { width: `${percent}%`, backgroundColor: isMine ? PAINT.yellow : FAINT_INK },
                ]}
              />
            )}
            <View style={styles.words}>
              <Text numberOfLines={2} style={look.buttonText}>
                {option}
              </Text>
              {showsResults && <Text style={[look.buttonText, styles.percent]}>{percent}%</Text>}
            </View>
          </StickerTap>
        );
      })}
      {live?.isOwner && (
        <StickerTap onPress={live.onShowResponses} style={look.button}>
          <Text style={look.buttonText}>
            {total} {total === 1 ? strings.seVote : strings.seVotes} · {strings.seSeeWho}
          </Text>
        </StickerTap>
      )}
    </StickerCard>
  );
}

const styles = StyleSheet.create({
  option: {
    minHeight: 44,
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: FAINT_INK,
    overflow: 'hidden',
  },
  mine: { borderColor: PAINT.red },
  bar: { position: 'absolute', top: 0, bottom: 0, start: 0 },
  words: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  percent: { flexShrink: 0 },
});
