/*
 * A card with a heading, an optional muted text and whatever content the caller puts below.
 */
import type { ReactNode } from 'react';

import { fansStyles } from '@/social/fans/fansStyles';
import { Card } from '@/ui/Card';
import { Typography } from '@/ui/text/Typography';

export function TitledCard({
  title,
  text,
  children,
}: {
  title: string;
  text?: string;
  children?: ReactNode;
}) {
  // An empty text counts as none. With && it would end up as a bare string inside the card.
  return (
    <Card style={fansStyles.stack}>
      <Typography role="heading" variant="heading">
        {title}
      </Typography>
      {text ? <Typography color="mute">{text}</Typography> : null}
      {children}
    </Card>
  );
}
