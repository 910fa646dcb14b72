/*
 * Draws a row of three buttons, each of which opens a screen of the seller area: one for the
 * customers and two for the reports.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { sb } from '@/seller/kit/sb';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { QuickAction } from '@/ui/buttons/QuickAction';
import { View } from '@/ui/primitives';

export function SellerShortcuts() {
  const { customers } = usePack(sellerStrings);
  // These two labels come from the pack of the reports, so that they are worded there and not a
  // second time in the seller strings.
  const { analytics, reporTiltle } = usePack(reportsStrings);
  return (
    <View style={[sb.gutter, sb.row]}>
      <QuickAction icon="users" label={customers} onPress={() => navigate(screens.customers)} />
      <QuickAction icon="pie-chart" label={analytics} onPress={() => navigate(screens.ReportHomePage)} />
      <QuickAction icon="trending-up" label={reporTiltle} onPress={() => navigate(screens.reportsStore)} />
    </View>
  );
}
