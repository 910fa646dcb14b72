/*
 * Chooses what the scheduled tab shows for the state of its load, and hands each row the reload
 * that it runs after a change. The load belongs to the caller, which also counts its items.
 */
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { composeStrings } from '@/social/compose/composeStrings';
import type { Post } from '@/social/post/Post';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { ScheduledRow } from './ScheduledRow';

interface Props {
  userId: string;
  source: Load<Post[]>;
  onMovedToDrafts: () => void;
}

export function ScheduledList({ source, ...row }: Props) {
  const strings = usePack(composeStrings);
  const { data = [], status, reload } = source;

  if (status === 'loading') return <LoadingState />;
  // Comes before the error check, so posts at hand stay visible even when the load carries an
  // error.
  if (data.length > 0)
    return data.map((post) => <ScheduledRow key={post.id} post={post} reload={reload} {...row} />);
  return source.error ? (
    <ErrorState title={strings.pdActionFailed} retryLabel={strings.obRetry} onRetry={reload} />
  ) : (
    <EmptyState icon="clock" title={strings.pdNoScheduled} subtitle={strings.pdNoScheduledHint} />
  );
}
