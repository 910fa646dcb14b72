import { Component, type ErrorInfo, type ReactNode } from 'react';

import { extraScreens } from '@/navigation/extraScreens';
import { canGoBack, goBack, navigate } from '@/navigation/navigate';
import { crashReporter } from '@/platform/crashReporter';
import { splash } from '@/platform/splash';

import { ScreenErrorFallback } from './ScreenErrorFallback';

interface Props {
  /** Names the guarded part in crash reports. */
  label?: string;
  inScreen?: boolean;
  /** Shown in place of the usual notice with its buttons. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** Keeps a failure while drawing from taking down more than the part it encloses. */
export class ScreenErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    // At the start it still covers the notice.
    splash.hide();
    crashReporter.captureException(error, {
      tags: { errorBoundary: this.props.label ?? 'screen' },
      extra: { componentStack: componentStack ?? '' },
    });
  }

  retry = () => this.setState({ hasFailed: false });

  leave = () => {
    this.retry();
    if (canGoBack()) goBack();
    else navigate(extraScreens.buyerHome);
  };

  override render() {
    const { inScreen = true, fallback, children } = this.props;
    if (!this.state.hasFailed) return children;
    return fallback ?? <ScreenErrorFallback inScreen={inScreen} onRetry={this.retry} onLeave={this.leave} />;
  }
}
