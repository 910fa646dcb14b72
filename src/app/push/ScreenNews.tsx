import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';

import { topicOf } from '@/app/routes/featureRoutes';
import { isOvertaken, isRefusal } from '@/core/http/readFailure';
import { HoldNews, IsHeld, MoneyNews } from '@/core/payment/useOnPayment';
import { onForegroundPush, onMissedPush } from '@/core/push/foregroundPushes';
import type { PushPayload } from '@/core/push/PushPayload';
import { ScreenLoads } from '@/core/ScreenLoads';
import { createEmitter } from '@/lib/createEmitter';
import { isWithin } from '@/lib/isWithin';
import { failedSendings, lateAnswers } from '@/lib/lateAnswers';
import { RecordNews } from '@/lib/recordNews';
import { useIsWatched } from '@/navigation/useIsWatched';

import { concernedTopics } from './concernedTopics';

const FRESH_MS = 5 * 60 * 1000;

/**
 * What a push has just told must not stand otherwise on the screen, nor what the member sent and got a late answer for, or
 * none, nor what was refused because it has gone or is done: its loads ask again, at once or when the member comes back.
 * So do those of a screen that nobody has looked at for minutes: prices, balances and states have moved on.
 * Nor is anything missing for the whole visit after one failed look, with nothing on the screen to ask for it again.
 */
export function ScreenNews({ name, children }: { name: string; children: ReactNode }) {
  const isWatched = useIsWatched();
  const [news] = useState(() => createEmitter());
  const [moneyNews] = useState(() => createEmitter());
  const [holds, setHolds] = useState(0);
  const [hold] = useState(() => () => {
    setHolds((count) => count + 1);
    return () => setHolds((count) => count - 1);
  });
  const isHeld = holds > 0;
  const isOpen = isWatched && !isHeld;
  const waiting = useRef<typeof news>(undefined);
  const leftAt = useRef<number>(undefined);

  const hear = useEffectEvent((heard = news) => {
    if (isOpen) heard.emit();
    else if (waiting.current !== news) waiting.current = heard;
  });
  const hearPush = useEffectEvent((push: PushPayload) => {
    const ownTopic = topicOf(name);
    const topics = concernedTopics(push);
    if (topics.some((topic) => topic === ownTopic)) hear();
    // Balances also stand in features that are not concerned otherwise, as where a ride is paid.
    else if (topics.includes('money')) hear(moneyNews);
  });
  useEffect(() => onForegroundPush((push) => hearPush(push)), []);
  useEffect(() => onMissedPush((push) => hearPush(push)), []);
  useEffect(() => lateAnswers.subscribe(() => hear()), []);
  useEffect(
    () => failedSendings.subscribe((error) => (!isRefusal(error) || isOvertaken(error)) && hear()),
    [],
  );

  // Whoever comes back to what they are paying may have topped up.
  const comeBack = useEffectEvent(() => isHeld && hear(moneyNews));
  useEffect(() => {
    if (isWatched) comeBack();
  }, [isWatched]);

  const catchUp = useEffectEvent(() => {
    const isOld = leftAt.current !== undefined && !isWithin(leftAt.current, FRESH_MS);
    const due = isOld ? news : waiting.current;
    waiting.current = undefined;
    due?.emit();
  });
  useEffect(() => {
    if (!isOpen) return undefined;
    catchUp();
    return () => void (leftAt.current = Date.now());
  }, [isOpen]);

  return (
    <RecordNews value={news.subscribe}>
      <MoneyNews value={moneyNews.subscribe}>
        <HoldNews value={hold}>
          <IsHeld value={isHeld}>
            <ScreenLoads>{children}</ScreenLoads>
          </IsHeld>
        </HoldNews>
      </MoneyNews>
    </RecordNews>
  );
}
