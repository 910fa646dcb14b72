import { Component, type ErrorInfo, type ReactNode } from 'react';

import { crashReporter } from '@/platform/crashReporter';

/** A row that cannot be drawn must not take the editor, and the member's work, down with it. */
export class MentionBoundary extends Component<
  { fallback: ReactNode; children: ReactNode },
  { hasFailed: boolean }
> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    crashReporter.captureException(error, {
      tags: { errorBoundary: 'storyMention' },
      extra: { componentStack: componentStack ?? '' },
    });
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
