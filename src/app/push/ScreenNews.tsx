import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';

import { type Topic, topicOf } from '@/app/routes/featureRoutes';
import { isOvertaken } from '@/core/http/readFailure';
import { onForegroundPush, onMissedPush } from '@/core/push/foregroundPushes';
import { ScreenLoads } from '@/core/ScreenLoads';
import { createEmitter } from '@/lib/createEmitter';
import { isWithin } from '@/lib/isWithin';
import { failedSendings, lateAnswers } from '@/lib/lateAnswers';
import { RecordNews } from '@/lib/recordNews';
import { useIsWatched } from '@/navigation/useIsWatched';

import { concernedTopics, lastingTopics, renewedTopics } from './concernedTopics';

const FRESH_MS = 5 * 60 * 1000;

/**
 * What a push has just told must not stand otherwise on the screen, nor what the member sent from a form that they have
 * left, nor what was refused because it has gone or is done: its loads ask again, at once or when the member comes back.
 * So do those of a screen that nobody has looked at for minutes: prices, balances and states have moved on.
 * Nor is anything missing for the whole visit after one failed look, with nothing on the screen to ask for it again.
 */
export function ScreenNews({ name, children }: { name: string; children: ReactNode }) {
  const isWatched = useIsWatched();
  const [news] = useState(() => createEmitter());
  const isWaiting = useRef(false);
  const leftAt = useRef<number>(undefined);

  const ownTopic = topicOf(name);
  const isAbout = (topics: readonly Topic[]) => topics.some((topic) => topic === ownTopic);
  const isAging = ownTopic !== undefined && !isAbout(lastingTopics);

  const hear = useEffectEvent((topics: readonly Topic[]) => {
    if (!isAbout(topics)) return;
    if (isWatched) news.emit();
    else isWaiting.current = true;
  });
  useEffect(() => onForegroundPush((push) => hear(concernedTopics(push))), []);
  useEffect(() => onMissedPush((push) => hear(concernedTopics(push))), []);
  useEffect(() => lateAnswers.subscribe(() => hear(renewedTopics)), []);
  useEffect(() => failedSendings.subscribe((error) => isOvertaken(error) && hear(renewedTopics)), []);

  const catchUp = useEffectEvent(() => {
    const isOld = leftAt.current !== undefined && !isWithin(leftAt.current, FRESH_MS);
    if (!isWaiting.current && !(isOld && isAging)) return;
    isWaiting.current = false;
    news.emit();
  });
  useEffect(() => {
    if (!isWatched) return undefined;
    catchUp();
    return () => void (leftAt.current = Date.now());
  }, [isWatched]);

  return (
    <RecordNews value={news.subscribe}>
      <ScreenLoads>{children}</ScreenLoads>
    </RecordNews>
  );
}
