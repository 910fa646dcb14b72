import { Image, type ImageProps } from 'expo-image';

import { useAttempts } from '@/lib/useAttempts';

const addressOf = (source: ImageProps['source']) =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;

/** A picture without a look of its own for loading and failure. One that failed is asked for again, and tells so once. */
export function CachedImage({ onLoad, onError, ...props }: ImageProps) {
  const { attempt, isMissing, noteLoaded, noteFailed } = useAttempts(addressOf(props.source));
  return (
    <Image
      key={attempt}
      {...props}
      onLoad={(event) => {
        noteLoaded();
        onLoad?.(event);
      }}
      onError={(event) => {
        noteFailed(event.error);
        if (!isMissing) onError?.(event);
      }}
    />
  );
}
