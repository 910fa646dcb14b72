import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import { openRoom } from '@/platform/mediaRoom';
import type { CloseReason, MediaRoom, RoomOptions } from '@/platform/mediaRoom/MediaRoom';

import { giveWay } from './giveWay';

interface Handlers {
  onError: () => void;
  /** The room has closed by itself. */
  onClosed: (reason: CloseReason) => void;
  /** Silent while the app is behind others, or another screen covers this one. */
  restsUnseen?: boolean;
}

/** The room of `options`, entered when they are given and left when they go or change, or the screen closes. */
export function useMediaRoom(options: RoomOptions | undefined, handlers: Handlers): MediaRoom | undefined {
  const [current] = useState(() => createStore<MediaRoom | undefined>(undefined));
  const onError = useEffectEvent(handlers.onError);
  const onClosed = useEffectEvent(handlers.onClosed);
  const { url, token, microphone, camera } = options ?? {};
  const { restsUnseen } = handlers;
  const navigation = useNavigation();
  const isCovered = useEffectEvent(() => !navigation.isFocused());

  useEffect(() => {
    if (!url || !token) return undefined;
    const opened = openRoom({ url, token, microphone, camera });
    opened.onError((error) => {
      console.warn(error);
      onError();
    });
    opened.onClosed((reason) => onClosed(reason));
    const stopGivingWay = giveWay(opened, { isCovered: restsUnseen ? () => isCovered() : undefined });
    current.set(opened);
    return () => {
      opened.leave();
      stopGivingWay();
      current.set(undefined);
    };
  }, [url, token, microphone, camera, restsUnseen, current]);

  return useStore(current);
}
