import type { ReactNode } from 'react';

import { ScreenErrorBoundary } from '@/ui/errors/ScreenErrorBoundary';

/** A row that cannot be drawn must not take the editor, and the member's work, down with it. */
export function MentionBoundary(props: { fallback: ReactNode; children: ReactNode }) {
  return <ScreenErrorBoundary label="storyMention" {...props} />;
}
