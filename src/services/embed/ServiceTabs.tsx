/*
 * Switches one tab between the shop and the services that can take its place. The chosen service
 * picks a body from a table of lazily loaded components, and a service without an entry there
 * falls back to the shop that the caller passed in.
 */
import type { ComponentType, ReactElement } from 'react';

import { lazyComponent } from '@/lib/lazyComponent';
import type { ServiceKey } from '@/navigation/chosenService';
import { ServiceSwitcher } from '@/services/switcher/ServiceSwitcher';
import { useZibboService } from '@/services/switcher/useZibboService';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';

/** Each loads when it is first chosen. */
const BODIES: Partial<Record<ServiceKey, ComponentType<{ bottomInset: number }>>> = {
  eat: lazyComponent(async () => (await import('@/services/food/home/CorvEatHomeBody')).CorvEatHomeBody),
  x: lazyComponent(async () => (await import('@/services/rides/home/CorvXTab')).CorvXTab),
  stays: lazyComponent(async () => (await import('@/services/stays/guest/StaysTab')).StaysTab),
};

/** The marketplace's tab: the shop, or the service that the member has chosen in its place. */
export function ServiceTabs({ shop }: { shop: ReactElement }) {
  const { service, choose, offered } = useZibboService();
  const bottomInset = useBottomTabBarClearance();
  const Body = BODIES[service];

  // The switcher appears only when there are at least two services to choose from. Only the lazy
  // bodies get the bottom inset; the shop is drawn just as it was passed.
  return (
    <>
      {offered.length > 1 && <ServiceSwitcher offered={offered} value={service} onChange={choose} />}
      {Body ? <Body bottomInset={bottomInset} /> : shop}
    </>
  );
}
