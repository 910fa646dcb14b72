import { useEffect, useEffectEvent } from 'react';

import { serverNow } from '@/core/http/serverClock';
import { usePack } from '@/i18n/usePack';
import { useNow } from '@/lib/useNow';
import { useOnChange } from '@/lib/useOnChange';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { countdownText } from './countdownText';
import type { FairlaunchInfo } from './fairLaunchApi';
import { fairLaunchStrings } from './fairLaunchStrings';

/** The phone's clock may be ahead of the server's, so the sale may open a little after the countdown. */
const OPENING_MS = 60_000;
const ASK_AGAIN_MS = 5000;

interface Props {
  info: FairlaunchInfo;
  /** The countdown has ended, and the sale may be open. */
  onOpen: () => void;
}

/** The countdown to the sale, then whether it is open. Only this text is drawn again each second. */
export function SaleStatus({ info, onOpen }: Props) {
  const { open_at: opensAt = 0, sale_active: isActive } = info;
  const strings = usePack(fairLaunchStrings);
  const leftMs = opensAt - useNow(1000, serverNow);
  const isCounting = leftMs > 0;
  useOnChange(isCounting, () => {
    if (!isCounting) onOpen();
  });
  const isOpening = !isCounting && !isActive && leftMs > -OPENING_MS;
  const askAgain = useEffectEvent(onOpen);
  useEffect(() => {
    if (!isOpening) return undefined;
    const timer = setTimeout(() => askAgain(), ASK_AGAIN_MS);
    return () => clearTimeout(timer);
  }, [isOpening, info]);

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
