import type { ReactNode } from 'react';

import type { Load } from '@/lib/useLoad';
import { useTurn } from '@/lib/useTurn';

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
  return source.status === 'failed' ? <ErrorState error={source.error} onRetry={source.reload} /> : skeleton;
}
