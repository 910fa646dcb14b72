import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useCorvEatEnabled, useCorvXEnabled } from '@/services/switcher/serviceSwitches';
import { BrandRow } from '@/ui/rows/BrandRow';

/** Leads to the work for food and rides, while either is on. */
export function DriverMenuRow({ label }: { label: string }) {
  const [hasFood, hasRides] = [useCorvEatEnabled(), useCorvXEnabled()];
  if (!hasFood && !hasRides) return null;
  return <BrandRow icon="truck" label={label} onPress={() => navigate(screens.driverHome)} />;
}
