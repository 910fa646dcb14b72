import { useEffect } from 'react';

import { createQueue } from '@/lib/createQueue';
import { localNotifications } from '@/platform/localNotifications';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

const ID = 'ongoing-call';

/** One that is taken back must not show after all. */
const inOrder = createQueue();

/** Keeps sound and picture going while the app is not in front, which Android allows only with a notification. */
export function useOngoingNotice(own: RoomParticipant | undefined, title: string, body: string) {
  const isInside = own !== undefined;
  const hasCamera = own?.camera !== undefined;

  useEffect(() => {
    if (!isInside) return;
    inOrder(() => show(title, body, hasCamera)).catch(console.warn);
  }, [isInside, hasCamera, title, body]);

  useEffect(() => () => void inOrder(() => localNotifications.cancel(ID)).catch(console.warn), []);
}

async function show(title: string, body: string, hasCamera: boolean) {
  await localNotifications.createChannel({ id: ID, name: title, silent: true });
  await localNotifications.show({
    id: ID,
    channelId: ID,
    title,
    body,
    ongoing: true,
    // Android refuses a service for a device that the member has not allowed.
    keepsOn: hasCamera ? ['microphone', 'camera'] : ['microphone'],
  });
}
