import { Image as NativeImage, type ImageProps } from 'react-native';

import { useAttempts } from '@/lib/useAttempts';

const addressOf = (source: ImageProps['source']) =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;

/** Asks again for what it could not load, and tells of that once. */
export function Image({ onLoad, onError, ...props }: ImageProps) {
  const { attempt, isMissing, noteLoaded, noteFailed } = useAttempts(addressOf(props.source));
  return (
    <NativeImage
      key={attempt}
      {...props}
      onLoad={(event) => {
        noteLoaded();
        onLoad?.(event);
      }}
      onError={(event) => {
        noteFailed(String(event.nativeEvent.error));
        if (!isMissing) onError?.(event);
      }}
    />
  );
}
