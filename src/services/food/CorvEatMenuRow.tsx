import { useFeature } from '@/config/appConfigStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';

/** @provisional Follows the remote flag alone; the server can also switch the service off. */
export function CorvEatMenuRow() {
  if (!useFeature('corvEat')) return null;
  return <BrandRow icon="coffee" label="CorvEat" onPress={() => navigate(screens.corvEatHome)} />;
}
