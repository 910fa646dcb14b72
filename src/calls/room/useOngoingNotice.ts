import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { ONGOING_CALL, ongoingCalls } from '@/calls/notifications/ongoingCall';
import { createQueue } from '@/lib/createQueue';
import { useStore } from '@/lib/useStore';
import { clearTheWay } from '@/navigation/clearTheWay';
import { uncover } from '@/navigation/navigate';
import { useAppState } from '@/platform/appState';
import { localNotifications } from '@/platform/localNotifications';

/** One that is taken back must not show after all. */
const inOrder = createQueue();

interface Notice {
  title: string;
  body: string;
  /** Whether the camera is on, or about to be. */
  camera: boolean;
}

/**
 * Keeps sound and picture going while the app is not in front, which Android allows only with a notification. Give it as
 * soon as there is leave to enter: from behind Android refuses it, or ends the app for it.
 */
export function useOngoingNotice(notice: Notice | undefined) {
  const { key } = useRoute();
  const [me] = useState(() => ({ show: () => clearTheWay(() => uncover(key)) }));
  const isNewest = useStore(ongoingCalls, (all) => all.at(-1) === me);
  // Whoever left before it was there gets it on return.
  const isInFront = useAppState() === 'active';
  const isOn = notice !== undefined;
  const { title = '', body = '', camera = false } = notice ?? {};

  useEffect(() => {
    if (!isOn) return undefined;
    ongoingCalls.update((all) => [...all, me]);
    return () => {
      ongoingCalls.update((all) => all.filter((other) => other !== me));
      if (ongoingCalls.get().length === 0)
        inOrder(() => localNotifications.cancel(ONGOING_CALL)).catch(console.warn);
    };
  }, [isOn, me]);

  useEffect(() => {
    if (isOn && isNewest && isInFront) inOrder(() => show({ title, body, camera })).catch(console.warn);
  }, [isOn, isNewest, isInFront, camera, title, body]);
}

async function show({ title, body, camera }: Notice) {
  await localNotifications.createChannel({ id: ONGOING_CALL, name: title, silent: true });
  await localNotifications.show({
    id: ONGOING_CALL,
    channelId: ONGOING_CALL,
    title,
    body,
    ongoing: true,
    // Android refuses a service for a device that the member has not allowed.
    keepsOn: camera ? ['microphone', 'camera'] : ['microphone'],
  });
}
