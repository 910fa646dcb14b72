import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { HeaderPill } from '@/rewards/HeaderPill';
import { rewardStrings } from '@/rewards/rewardStrings';
import { toast } from '@/ui/toast';

import { useDailyStreak } from './useDailyStreak';

const cheer = (streak: number) =>
  `Streak: ${streak} ${streak === 1 ? 'giorno' : 'giorni'}! Continua così — domani guadagni un giorno in più.`;

export function StreakBadge() {
  const strings = usePack(rewardStrings);
  const { streak } = useDailyStreak();
  return (
    <HeaderPill
      look="dark"
      text={`${streak}d`}
      label={fill(strings.streakLabel, { streak })}
      onPress={() => toast.show(cheer(streak), toast.LONG)}
    />
  );
}
