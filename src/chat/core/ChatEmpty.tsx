/*
 * Wraps `EmptyState` for the chat, with a message icon unless another is given and a button only
 * when label and handler are both present.
 */
import type { ComponentProps } from 'react';

import { EmptyState } from '@/ui/states/EmptyState';

interface Props extends Pick<ComponentProps<typeof EmptyState>, 'title' | 'subtitle' | 'icon'> {
  cta?: string;
  onPress?: () => void;
}

export function ChatEmpty({ cta, onPress, icon = 'message-square', ...texts }: Props) {
  return <EmptyState {...texts} icon={icon} action={cta && onPress ? { label: cta, onPress } : undefined} />;
}
