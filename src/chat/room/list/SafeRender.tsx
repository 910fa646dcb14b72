import { Component, type ErrorInfo, type ReactNode } from 'react';

import { crashReporter } from '@/platform/crashReporter';

interface Props {
  label?: string;
  fallback?: ReactNode;
  /** What is being drawn. A recycled row gets a new one, and so a new try. */
  subject?: string;
  children: ReactNode;
}

interface State {
  failed: boolean;
  subject?: string;
}

/** Keeps one child's failure from taking the screen with it. */
export class SafeRender extends Component<Props, State> {
  override state: State = { failed: false, subject: this.props.subject };

  static getDerivedStateFromError = () => ({ failed: true });

  static getDerivedStateFromProps = ({ subject }: Props, state: State) =>
    subject === state.subject ? null : { failed: false, subject };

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
