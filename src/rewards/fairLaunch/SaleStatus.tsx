import { usePack } from '@/i18n/usePack';
import { useNow } from '@/lib/useNow';
import { useOnChange } from '@/lib/useOnChange';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { countdownText } from './countdownText';
import type { FairlaunchInfo } from './fairLaunchApi';
import { fairLaunchStrings } from './fairLaunchStrings';

interface Props {
  info: FairlaunchInfo;
  /** The countdown has ended. */
  onOpen: () => void;
}

/** The countdown to the sale, then whether it is open. Only this text is drawn again each second. */
export function SaleStatus({ info: { open_at: opensAt = 0, sale_active: isActive }, onOpen }: Props) {
  const strings = usePack(fairLaunchStrings);
  const leftMs = opensAt - useNow(1000);
  const isCounting = leftMs > 0;
  useOnChange(isCounting, () => {
    if (!isCounting) onOpen();
  });

  const state = isActive ? strings.live : strings.closed;
  return (
    <>
      {isCounting && (
        <Typography variant="eyebrow" color="onRed">
          {strings.opensIn}
        </Typography>
      )}
      <AntonText size={40} style={{ color: P.onRed, writingDirection: 'ltr' }}>
        {isCounting ? countdownText(leftMs) : state}
      </AntonText>
    </>
  );
}
