import type { ReactNode } from 'react';

import type { Load } from '@/lib/useLoad';
import { useTurn } from '@/lib/useTurn';
import { ScrollView, StyleSheet } from '@/ui/primitives';

import { ErrorState } from './ErrorState';
import { LoadingState } from './LoadingState';

interface Props<Data> {
  source: Pick<Load<Data>, 'data' | 'status' | 'reload'> & Partial<Pick<Load<Data>, 'error'>>;
  /** The loading look; a spinner unless given. */
  skeleton?: ReactNode;
  children: (data: Data) => ReactNode;
}

/** Draws the loading and the failed look of a `useLoad`, and its children once there is data. */
export function Loaded<Data>({ source, skeleton = <LoadingState />, children }: Props<Data>) {
  useTurn(source.data === undefined && source.status !== 'failed');
  if (source.data !== undefined) return children(source.data);
  if (source.status !== 'failed') return skeleton;
  return (
    // A small phone has to scroll to "Try again" in a sheet that does not scroll by itself.
    <ScrollView contentContainerStyle={styles.failed}>
      <ErrorState error={source.error} onRetry={source.reload} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ failed: { flexGrow: 1 } });
