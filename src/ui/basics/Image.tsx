import { Image as NativeImage, type ImageProps } from 'react-native';

import { useImageAttempts } from '@/ui/images/useImageAttempts';

/** Asks again for what it could not load, and tells of that once. */
export function Image(props: ImageProps) {
  const { attempt, events } = useImageAttempts(props, ({ nativeEvent }) => String(nativeEvent.error));
  return <NativeImage key={attempt} {...props} {...events} />;
}
