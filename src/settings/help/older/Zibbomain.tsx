/*
 * Lists the two Zibbo help groups, buying and selling, and opens the chosen one's screen. It loads
 * no topics itself; the opened pages do that.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { helpStrings } from '@/settings/help/helpStrings';

import { HelpListPage } from './HelpListPage';

export function Zibbomain() {
  const { zibbo } = useStrings();
  const strings = usePack(helpStrings);

  return (
    <HelpListPage
      title={zibbo}
      entries={[
        { label: strings.BuyonZibbo, onPress: () => navigate(screens.Buyonzibbo) },
        { label: strings.SellonZibbo, onPress: () => navigate(screens.Seelonzibbo) },
      ]}
    />
  );
}
