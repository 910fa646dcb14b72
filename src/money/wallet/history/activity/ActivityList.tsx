import type { ReactElement } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { type ListSource, PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Notice } from '@/ui/states/Notice';

import type { ActivityLook } from './describeActivity';
import { WalletActivityRow } from './WalletActivityRow';

interface Props<Item> {
  source: ListSource<Item>;
  items?: readonly Item[];
  describe: (item: Item, language: string) => ActivityLook;
  /** Shown above the rows while the source has an error. */
  failureText: string;
  empty: { title: string; subtitle: string };
  /** Other rows may be missing, and this says so. Without rows it stands in the place of `empty`. */
  missing?: ReactElement;
  onRefresh: () => unknown;
}

export function ActivityList<Item>({
  source,
  items,
  describe,
  failureText,
  empty,
  missing,
  onRefresh,
}: Props<Item>) {
  const strings = useStrings();
  const language = useLanguage();
  const hasFailed = source.error !== undefined;

  function retry() {
    onRefresh();
    void source.refresh();
  }

  return (
    <>
      {hasFailed && (
        <Notice tone="danger" message={failureText} style={styles.failure}>
          {!source.moreFailed && <TextButton title={strings.swapRetry} onPress={retry} />}
        </Notice>
      )}
      <PagedList
        source={{ ...source, isToldOnPage: hasFailed || missing !== undefined }}
        items={items}
        failed={<View />}
        // What the retry above asks for again needs no word of its own.
        header={hasFailed && !source.moreFailed ? undefined : missing}
        empty={missing ? null : <EmptyState {...empty} />}
        onRefresh={onRefresh}
        onEndReachedThreshold={0.3}
        renderItem={({ item }) => <WalletActivityRow look={describe(item, language)} />}
      />
    </>
  );
}

const styles = StyleSheet.create({ failure: { marginHorizontal: 16, marginVertical: 8 } });
