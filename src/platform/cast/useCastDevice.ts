import { memoize } from 'es-toolkit';
import {
  MediaHlsSegmentFormat,
  MediaStreamType,
  useRemoteMediaClient,
  type RemoteMediaClient,
} from 'react-native-google-cast';

import type { CastDevice } from '@/platform/cast/Cast';

const deviceOf = memoize((client: RemoteMediaClient): CastDevice => ({
  async play({ hlsSegmentFormat, ...media }, startTime) {
    await client.loadMedia({
      autoplay: true,
      startTime,
      mediaInfo: {
        ...media,
        streamType: MediaStreamType.BUFFERED,
        hlsSegmentFormat: hlsSegmentFormat && MediaHlsSegmentFormat.TS,
      },
    });
  },
}));

export function useCastDevice(): CastDevice | null {
  const client = useRemoteMediaClient();
  return client && deviceOf(client);
}
