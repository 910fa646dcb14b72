import { useEffect, useEffectEvent, useState } from 'react';

import { serverNow } from '@/core/http/serverClock';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useNow } from '@/lib/useNow';
import { offerSecondsLeft } from '@/services/driver/deliverySteps';
import { Typography } from '@/ui/text/Typography';

import { driverWorkStrings } from './driverWorkStrings';

interface Props {
  offer: { expiresAt?: string; offeredAt?: string };
  onEnd: () => void;
}

/** Counts down to the end of an offer. It redraws nothing but itself. Mount a new one for each offer. */
export function OfferCountdown({ offer, onEnd }: Props) {
  const strings = usePack(driverWorkStrings);
  const [seenAt] = useState(serverNow);
  const left = offerSecondsLeft(offer, useNow(1000, serverNow), seenAt);
  const end = useEffectEvent(onEnd);
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);

  return (
    <Typography variant="mono" color="onYellow">
      {fill(strings.secondsLeft, { n: left })}
    </Typography>
  );
}
