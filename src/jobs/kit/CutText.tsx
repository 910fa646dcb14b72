import { useState } from 'react';

import { Typography } from '@/ui/text/Typography';

interface Props {
  lines: number;
  /** Around it, a tap does something else. */
  staysCut?: boolean;
  children: string;
}

/** What a member wrote, cut to so many lines until it is tapped. */
export function CutText({ lines, staysCut, children }: Props) {
  const [isWhole, setWhole] = useState(false);
  return (
    <Typography
      numberOfLines={isWhole ? undefined : lines}
      onPress={staysCut ? undefined : () => setWhole(!isWhole)}
    >
      {children}
    </Typography>
  );
}
