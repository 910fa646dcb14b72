/*
 * Catches what its children throw while rendering, reports it with the component stack, and shows
 * the fallback instead, or nothing if none was given.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';

import { crashReporter } from '@/platform/crashReporter';

interface Props {
  label?: string;
  fallback?: ReactNode;

  children: ReactNode;
}

/** Keeps one child's failure from taking the screen with it. */
export class SafeRender extends Component<Props, { failed: boolean }> {
  /**
   * Nothing sets this back, so a failed child stays replaced until the component is mounted anew.
   */
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    crashReporter.captureException(error, {
      tags: { safeRender: this.props.label ?? 'chat' },
      extra: { componentStack: componentStack ?? '' },
    });
  }

  override render() {
    return this.state.failed ? this.props.fallback : this.props.children;
  }
}
