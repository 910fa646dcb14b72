import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';

import { topicOf } from '@/app/routes/featureRoutes';
import { onForegroundPush, onMissedPush } from '@/core/push/foregroundPushes';
import type { PushPayload } from '@/core/push/PushPayload';
import { createEmitter } from '@/lib/createEmitter';
import { RecordNews } from '@/lib/recordNews';
import { useIsWatched } from '@/navigation/useIsWatched';

import { concernedTopics } from './concernedTopics';

/**
 * What a push has just told must not stand otherwise on the screen: its loads ask again, at once or when the member
 * comes back to it.
 */
export function ScreenNews({ name, children }: { name: string; children: ReactNode }) {
  const isWatched = useIsWatched();
  const [news] = useState(() => createEmitter());
  const isWaiting = useRef(false);

  const hear = useEffectEvent((push: PushPayload) => {
    const topics = concernedTopics(push);
    if (topics.length === 0 || !topics.some((topic) => topic === topicOf(name))) return;
    if (isWatched) news.emit();
    else isWaiting.current = true;
  });
  useEffect(() => onForegroundPush(hear), []);
  useEffect(() => onMissedPush(hear), []);

  useEffect(() => {
    if (!isWatched || !isWaiting.current) return;
    isWaiting.current = false;
    news.emit();
  }, [isWatched, news]);

  return <RecordNews value={news.subscribe}>{children}</RecordNews>;
}
