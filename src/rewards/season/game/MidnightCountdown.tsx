import { serverNow } from '@/core/http/serverClock';
import { useNow } from '@/lib/useNow';
import { useOnChange } from '@/lib/useOnChange';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { formatCountdown, msUntilRomeMidnight } from '@/rewards/season/rules/romeTime';
import { Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

/** Counts down to the new picks. `onElapsed` hears each midnight, also one that passed in the background. */
export function MidnightCountdown({ onElapsed, pal }: { onElapsed: () => unknown; pal: SeasonPalette }) {
  const now = useNow(1000, serverNow);
  const leftMs = msUntilRomeMidnight(now);
  useOnChange(now + leftMs, onElapsed);

  return (
    <Text
      role="timer"
      style={{ fontFamily: fonts.Mono, fontSize: 30, color: pal.accent2, writingDirection: 'ltr' }}
    >
      {formatCountdown(leftMs)}
    </Text>
  );
}
