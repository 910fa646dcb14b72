import { type ComponentProps, useState } from 'react';

import { Typography } from './Typography';

interface Props extends Pick<ComponentProps<typeof Typography>, 'variant' | 'style'> {
  lines: number;
  /** Around it, a tap does something else. */
  staysCut?: boolean;
  children: string;
}

/** What a member wrote, cut to so many lines until it is tapped. */
export function CutText({ lines, staysCut, ...props }: Props) {
  const [isWhole, setWhole] = useState(false);
  return (
    <Typography
      {...props}
      numberOfLines={isWhole ? undefined : lines}
      onPress={staysCut ? undefined : () => setWhole(!isWhole)}
    />
  );
}
