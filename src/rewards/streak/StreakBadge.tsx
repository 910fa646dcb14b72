/*
 * Shows the daily streak as a pill in the header, such as "5d", and cheers in a toast when
 * pressed. It follows the dailyStreak store, so a new count redraws it.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { HeaderPill } from '@/rewards/HeaderPill';
import { rewardStrings } from '@/rewards/rewardStrings';
import { toast } from '@/ui/toast';

import { dailyStreak } from './dailyStreak';

export function StreakBadge() {
  const strings = usePack(rewardStrings);
  const streak = useStore(dailyStreak);
  // One day has its own wording for both texts.
  const [label, cheer] =
    streak === 1
      ? [strings.streakLabelOne, strings.streakCheerOne]
      : [strings.streakLabel, strings.streakCheer];
  return (
    <HeaderPill
      look="dark"
      text={`${streak}d`}
      label={fill(label, { streak })}
      onPress={() => toast.show(fill(cheer, { streak }), toast.LONG)}
    />
  );
}
