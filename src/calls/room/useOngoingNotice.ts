import { useEffect, useState } from 'react';

import { ONGOING_CALL, ongoingCalls } from '@/calls/notifications/ongoingCall';
import { createQueue } from '@/lib/createQueue';
import { useStore } from '@/lib/useStore';
import { localNotifications } from '@/platform/localNotifications';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

/** One that is taken back must not show after all. */
const inOrder = createQueue();

/** Keeps sound and picture going while the app is not in front, which Android allows only with a notification. */
export function useOngoingNotice(own: RoomParticipant | undefined, title: string, body: string) {
  const [me] = useState(() => ({}));
  const isNewest = useStore(ongoingCalls, (all) => all.at(-1) === me);
  const isInside = own !== undefined;
  const hasCamera = own?.camera !== undefined;

  useEffect(() => {
    ongoingCalls.update((all) => [...all, me]);
    return () => {
      ongoingCalls.update((all) => all.filter((other) => other !== me));
      if (ongoingCalls.get().length === 0)
        inOrder(() => localNotifications.cancel(ONGOING_CALL)).catch(console.warn);
    };
  }, [me]);

  useEffect(() => {
    if (isInside && isNewest) inOrder(() => show(title, body, hasCamera)).catch(console.warn);
  }, [isInside, isNewest, hasCamera, title, body]);
}

async function show(title: string, body: string, hasCamera: boolean) {
  await localNotifications.createChannel({ id: ONGOING_CALL, name: title, silent: true });
  await localNotifications.show({
    id: ONGOING_CALL,
    channelId: ONGOING_CALL,
    title,
    body,
    ongoing: true,
    // Android refuses a service for a device that the member has not allowed.
    keepsOn: hasCamera ? ['microphone', 'camera'] : ['microphone'],
  });
}
