/*
 * Catches what its children throw while rendering and shows the message and stack in their place,
 * as selectable text that can be copied. React does not route errors from event handlers or from
 * asynchronous code here.
 */
import { Component, type ReactNode } from 'react';

import { readRecord, readText } from '@/lib/read';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface State {
  caught?: { message: string; stack: string };
}

export class WalletErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = {};

  /**
   * JavaScript can throw any value, so the message falls back to the value as a string and the
   * stack to a placeholder.
   */
  static getDerivedStateFromError(error: unknown): State {
    const { message, stack } = readRecord(error);
    return {
      caught: { message: readText(message) ?? String(error), stack: readText(stack) ?? '(no stack)' },
    };
  }

  override render() {
    const { caught } = this.state;
    // Nothing here clears the caught error, so the children stay replaced until this component is
    // mounted anew.
    if (!caught) return this.props.children;

    return (
      <ScrollView testID="screen-error" style={styles.page} contentContainerStyle={styles.content}>
        <Typography variant="heading">[debug 34] WalletGuard caught error</Typography>
        <Typography selectable>{caught.message}</Typography>
        <Typography variant="mono" selectable>{`Stack:\n${caught.stack}`}</Typography>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.warningSoft },
  content: { gap: 12, padding: 16, paddingTop: 64 },
});
