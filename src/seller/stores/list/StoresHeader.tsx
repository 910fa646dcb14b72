import { useState } from 'react';

import { TabSwitch } from '@/components/status/TabSwitch';
import { SellerShortcuts } from '@/seller/stores/cards/SellerShortcuts';

import { ShippingReminder } from './ShippingReminder';

const TABS = ['All', 'Active', 'Invisible', 'Close'] as const;

/** All stores, or those of one status. */
export type StoresTab = (typeof TABS)[number];

interface Props {
  /** False while a store has yet to say where its parcels leave from, or where it delivers. */
  canShip: boolean;
  onSetUpShipping: () => void;
  tab: StoresTab;
  onTab: (tab: StoresTab) => void;
}

export function StoresHeader({ canShip, onSetUpShipping, tab, onTab }: Props) {
  const [isReminded, setIsReminded] = useState(true);
  return (
    <>
      {!canShip && isReminded && (
        <ShippingReminder onPress={onSetUpShipping} onClose={() => setIsReminded(false)} />
      )}
      <SellerShortcuts />
      <TabSwitch
        brand
        tabs={TABS}
        selectedTab={TABS.indexOf(tab)}
        onPress={onTab}
        styleContainer={{ marginBottom: 8 }}
      />
    </>
  );
}
