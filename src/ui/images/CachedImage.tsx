import { Image, type ImageProps } from 'expo-image';

import { useImageAttempts } from './useImageAttempts';

/** A picture without a look of its own for loading and failure. One that failed is asked for again, and tells so once. */
export function CachedImage(props: ImageProps) {
  const { attempt, events } = useImageAttempts(props, ({ error }) => error);
  return <Image key={attempt} {...props} {...events} />;
}
