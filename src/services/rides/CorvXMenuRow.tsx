/*
 * Adds a menu row that opens the ride home screen, and renders nothing while `useCorvXEnabled`
 * answers false.
 */
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useCorvXEnabled } from '@/services/switcher/serviceSwitches';
import { BrandRow } from '@/ui/rows/BrandRow';

export function CorvXMenuRow() {
  if (!useCorvXEnabled()) return null;
  return <BrandRow icon="navigation" label="CorvX" onPress={() => navigate(screens.corvXHome)} />;
}
