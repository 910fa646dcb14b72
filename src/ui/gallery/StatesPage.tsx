import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { Notice } from '@/ui/states/Notice';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import { report } from './report';

export function StatesPage() {
  return (
    <>
      <Notice tone="warning" message="Your payout needs one more document." />
      <ProgressBar label="Upload" progress={0.6} />
      <SkeletonRows count={1} />
      <EmptyState title="No orders yet" subtitle="What you buy will show up here." style={COMPACT} />
      <ErrorState onRetry={report('retry')} style={COMPACT} />
    </>
  );
}

const COMPACT = { paddingVertical: 0 };
