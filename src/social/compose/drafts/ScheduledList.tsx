import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { composeStrings } from '@/social/compose/composeStrings';
import type { Post } from '@/social/post/Post';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';

import { ScheduledRow } from './ScheduledRow';

interface Props {
  userId: string;
  source: Load<Post[]>;
  onMovedToDrafts: () => void;
}

export function ScheduledList({ source: { data = [], status, error, reload }, ...row }: Props) {
  const strings = usePack(composeStrings);

  if (status === 'loading') return <LoadingState />;
  if (data.length > 0)
    return data.map((post) => <ScheduledRow key={post.id} post={post} reload={reload} {...row} />);
  return error ? (
    <EmptyState
      icon="clock"
      title={strings.pdActionFailed}
      action={{ label: strings.obRetry, onPress: () => void reload() }}
    />
  ) : (
    <EmptyState icon="clock" title={strings.pdNoScheduled} subtitle={strings.pdNoScheduledHint} />
  );
}
