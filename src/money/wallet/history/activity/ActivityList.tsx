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
  onRefresh: () => unknown;
}

export function ActivityList<Item>({ source, items, describe, failureText, empty, onRefresh }: Props<Item>) {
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
        source={{ ...source, isToldOnPage: hasFailed }}
        items={items}
        failed={<View />}
        empty={<EmptyState {...empty} />}
        onRefresh={onRefresh}
        onEndReachedThreshold={0.3}
        renderItem={({ item }) => <WalletActivityRow look={describe(item, language)} />}
      />
    </>
  );
}

const styles = StyleSheet.create({ failure: { marginHorizontal: 16, marginVertical: 8 } });
