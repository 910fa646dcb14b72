/*
 * Shows an ad account's name, status, balance and spending, with buttons to top it up and to start
 * a campaign. It loads and changes nothing itself: the account comes in as a prop, and what
 * happens goes back through callbacks. Whether the top-up sheet is open is the one state kept
 * here. An amount credited in the sheet goes to the parent, which hands down the new balance.
 */
import type { AdAccount } from '@/ads/manager/AdCampaign';
import { adsStrings } from '@/ads/manager/adsStrings';
import { StatusPill } from '@/ads/manager/StatusPill';
import { usdc } from '@/ads/manager/usdc';
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { DepositSheet } from './DepositSheet';

interface Props {
  account: AdAccount;
  treasuryAddress?: string;
  onCreateCampaign: () => void;
  /**
   * Also called with 0, when nothing was credited for certain but the account should be loaded
   * again.
   */
  onDeposit: (amountUsdc: number) => Promise<void>;
}

export function AccountCard({ account, treasuryAddress, onCreateCampaign, onDeposit }: Props) {
  const strings = usePack(adsStrings);
  // The sheet is mounted even while closed, so it can still notice the end of a check begun before
  // the member left.
  const topUp = useSheet();
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Typography variant="eyebrow" color="redText" numberOfLines={1} style={styles.name}>
          {account.name}
        </Typography>
        <StatusPill status={account.status} />
      </View>
      <Typography variant="display">{`${usdc(account.balanceUsdc)} USDC`}</Typography>
      <Typography>{`${strings.adsSpent}: ${usdc(account.spentUsdc)} USDC`}</Typography>
      {account.isHouse && <Typography variant="caption">{strings.adsHouse}</Typography>}
      <View style={[styles.row, styles.buttons]}>
        <BrandButton
          variant="secondary"
          icon="plus"
          title={strings.adsTopUp}
          onPress={topUp.open}
          style={styles.topUp}
        />
        <BrandButton
          icon="zap"
          title={strings.adsNewCampaign}
          onPress={onCreateCampaign}
          style={styles.create}
        />
      </View>
      <DepositSheet
        visible={topUp.visible}
        accountId={account.id}
        treasuryAddress={treasuryAddress}
        onDeposit={onDeposit}
        onClose={topUp.close}
      />
    </Card>
  );
}

/**
 * Spare width is shared 1 to 1.3 between the buttons: 23 points give 10 and 13. A button alone on
 * its line fills it.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
  // They stand one above the other where a language needs the room.
  buttons: { flexWrap: 'wrap' },
  topUp: { flexGrow: 1 },
  create: { flexGrow: 1.3 },
});
