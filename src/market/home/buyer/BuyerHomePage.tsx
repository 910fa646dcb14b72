/*
 * Stacks the user's header, the wallet header and the market homepage on one branded screen, 16
 * apart. It passes no user or wallet data down; the only prop given to a section is the accent
 * icon colour.
 */
import { usePack } from '@/i18n/usePack';
import { homeStrings } from '@/market/home/homeStrings';
import { MarketHomepage } from '@/seller/embed/MarketHomepage';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { P } from '@/ui/theme/P';

import { UserHeader } from './UserHeader';
import { WalletUserHeader } from './WalletUserHeader';

export function BuyerHomePage() {
  const strings = usePack(homeStrings);
  return (
    <BrandScreen title={strings.buyerHome} contentStyle={styles.content}>
      <UserHeader />
      <WalletUserHeader />
      <MarketHomepage titleIconColor={P.accent} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 } });
