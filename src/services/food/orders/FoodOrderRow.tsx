/*
 * Shows one food order as a history card that opens its tracking screen when pressed. The status
 * decides the icon, the wording and whether the card counts as open, which it does until the order
 * is delivered or cancelled.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TestBadge } from '@/services/embed/TestBadge';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import type { FoodOrder } from '@/services/food/FoodOrder';
import { isOrderFinal } from '@/services/food/orderStatus';
import { HistoryCard } from '@/services/kit/HistoryCard';
import type { IconName } from '@/ui/icons/Icon';
import { Typography } from '@/ui/text/Typography';

import { foodOrderStrings } from './foodOrderStrings';

/**
 * Only the two final statuses have an icon here; others, including one this app does not know,
 * fall back to the clock.
 */
const ICONS = new Map<string, IconName>([
  ['DELIVERED', 'check'],
  ['CANCELLED', 'x'],
]);

export function FoodOrderRow({ order }: { order: FoodOrder }) {
  const strings = usePack(foodOrderStrings);
  const { demoShort } = usePack(corvEatStrings);
  const language = useLanguage();
  // The name is tested with ||, so an empty one also gives way to a title made from the order id.
  // A status without a translation under its `st_` key is shown as the server sent it.
  const { id, status, restaurant, createdAt, totalEur, isTest } = order;

  return (
    <HistoryCard
      icon={ICONS.get(status) ?? 'clock'}
      isOpen={!isOrderFinal(status)}
      title={restaurant.name || fill(strings.trackingTitle, { id })}
      status={lookUp(strings, `st_${status}`) ?? status}
      time={momentText(createdAt, language)}
      end={
        <>
          <Typography variant="strong">{formatEur(totalEur, language)}</Typography>
          {isTest && <TestBadge label={demoShort} />}
        </>
      }
      onPress={() => navigate(screens.corvEatOrder, { id })}
    />
  );
}
