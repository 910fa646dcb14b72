import type { ReactElement } from 'react';

import { useMissedPushes } from '@/core/useMissedPushes';
import type { Load } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { FlashList, type FlashListProps } from '@/platform/FlashList';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';

import { ServiceProblem } from './ServiceProblem';
import type { ServiceTexts } from './serviceProblems';

type Managed = 'data' | 'refreshControl' | `List${'Empty' | 'Header'}Component`;

interface Props<Item> extends Omit<FlashListProps<Item>, Managed> {
  source: Omit<Load<unknown>, 'data' | 'update'>;
  items: readonly Item[];
  texts: ServiceTexts;
  header?: ReactElement;
  empty: ReactElement;
  /** After a failure, where another try is more than a reload. */
  onRetry?: () => unknown;
  /** What lies over the end of the list. */
  bottomInset: number;
}

/**
 * The rows of a `useLoad` that a service answers whole, with their loading, empty and failed looks. They load again on
 * each return, and when the line is back: a restaurant opens, and an order moves on, while the phone is in a pocket.
 */
export function ServiceList<Item>({
  source,
  items,
  texts,
  header,
  empty,
  onRetry = source.reload,
  bottomInset,
  contentContainerStyle,
  ...list
}: Props<Item>) {
  const refreshControl = useRefreshControl(source);
  const error = items.length > 0 ? undefined : source.error;
  useOnReturn(useIsWatched(), source.reload);
  useMissedPushes(source.reload);
  const settled = error ? <ServiceProblem error={error} texts={texts} onRetry={onRetry} /> : empty;

  return (
    <FlashList
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...list}
      data={items}
      refreshControl={refreshControl}
      ListHeaderComponent={header}
      ListEmptyComponent={source.status === 'loading' ? <LoadingState /> : settled}
      contentContainerStyle={StyleSheet.flatten([
        styles.content,
        contentContainerStyle,
        { paddingBottom: bottomInset + 16 },
      ])}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16 } });
