import { useState } from 'react';

import { useSubmit } from '@/lib/useSubmit';
import type { CameraFacing, MediaRoom } from '@/platform/mediaRoom/MediaRoom';

/** Turns the camera to the other side. A tap during a turn does nothing, and one that fails changes nothing. */
export function useCameraFlip(room: MediaRoom) {
  const [facing, setFacing] = useState<CameraFacing>('front');
  const turn = useSubmit(async () => {
    const next = facing === 'front' ? 'back' : 'front';
    await room.setFacing(next);
    setFacing(next);
  });
  return { facing, flip: turn.submit };
}
