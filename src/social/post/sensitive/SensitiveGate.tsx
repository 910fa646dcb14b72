import type { ReactNode } from 'react';

import { SensitiveCover, type SensitiveCoverProps } from './SensitiveCover';
import { useSensitiveHidden } from './useSensitiveHidden';

interface Props extends Omit<SensitiveCoverProps, 'onReveal'> {
  sensitive: boolean | undefined;
  /** Names the medium across the app. The preview's address unless given. */
  mediaKey?: string;
  children: ReactNode;
}

/** Draws the cover in place of its content until the member asks to see it. */
export function SensitiveGate({ sensitive, mediaKey, children, ...cover }: Props) {
  const [hidden, reveal] = useSensitiveHidden(sensitive, mediaKey ?? cover.preview);
  return hidden ? <SensitiveCover {...cover} onReveal={reveal} /> : children;
}
