/*
 * Draws the small badge that sets today's used videos against the daily limit, taking both from
 * the service's answer about the member.
 */
import { ui } from '@/ai/kit/ui';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { AiVideoMe } from './AiVideo';
import { aiVideoStrings } from './aiVideoStrings';

/** How much of the day's allowance is used; red once nothing is left. */
export function UsageCounter({ me }: { me: AiVideoMe | null }) {
  const { aivUsage } = usePack(aiVideoStrings);
  // Without an answer, or with a limit that is missing or 0, there is nothing to count against.
  if (!me?.dailyLimit) return null;

  const { usedToday, dailyLimit } = me;
  // With a limit of 5, the fifth video turns it red.
  const isUsedUp = usedToday >= dailyLimit;
  const color = isUsedUp ? P.redText : P.ink;
  return (
    <View style={[ui.counter, isUsedUp && { borderColor: P.redText }]}>
      <Icon name="zap" size={13} color={color} />
      <Text style={[ui.counterText, { color }]}>
        {fill(aivUsage, { used: usedToday, limit: dailyLimit })}
      </Text>
    </View>
  );
}
