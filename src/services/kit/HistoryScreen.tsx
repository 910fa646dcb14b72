import { orderBy } from 'es-toolkit';
import type { ReactElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { useOnSeen } from '@/core/sending/useOnSeen';
import type { Load } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import type { IconName } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { ServiceList } from './ServiceList';
import { isServiceOff, type ServiceTexts } from './serviceProblems';

interface Props<Item> {
  eyebrow: string;
  title: string;
  source: Load<Item[]>;
  texts: ServiceTexts;
  /** `action` leads back to where the first one is ordered. */
  empty: { icon: IconName; title: string; action: string };
  renderItem: (item: Item) => ReactElement;
  /** The member looks at these. */
  onSeen?: (items: Item[]) => unknown;
}

/** A member's orders or rides, newest first. */
export function HistoryScreen<Item extends { id: string; createdAt?: string }>({
  eyebrow,
  title,
  source,
  texts,
  empty,
  renderItem,
  onSeen,
}: Props<Item>) {
  const { bottom } = useSafeAreaInsets();
  const { data, reload } = source;
  // Whoever left before the answer may look for their order here, and make it once more if it stayed missing.
  useOnPayment(reload);
  useOnSeen(data, onSeen);
  const listed = isServiceOff(source.failure) ? [] : (data ?? []);

  return (
    <BrandScreen eyebrow={eyebrow} title={title} scroll={false}>
      <ServiceList
        source={source}
        items={orderBy(listed, [({ createdAt = '' }) => createdAt], ['desc'])}
        texts={texts}
        empty={
          <EmptyState
            icon={empty.icon}
            title={empty.title}
            action={{ label: empty.action, onPress: goBack }}
          />
        }
        bottomInset={bottom}
        contentContainerStyle={styles.list}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderItem(item)}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 12 } });
