/*
 * Lists the campaigns of the account under a heading, or says that there are none. Each card lays
 * the changes noted in campaignChanges over the campaign it was given, so a switch made in the
 * report shows here before the list is loaded again. Pressing a card opens that report.
 */
import type { AdCampaign } from '@/ads/manager/AdCampaign';
import { adsStrings } from '@/ads/manager/adsStrings';
import { campaignChanges } from '@/ads/manager/campaignChanges';
import { StatusPill } from '@/ads/manager/StatusPill';
import { usdc } from '@/ads/manager/usdc';
import { dotted } from '@/core/format/dotted';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useChanged } from '@/lib/useChanged';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

export function CampaignList({ campaigns }: { campaigns: AdCampaign[] }) {
  const strings = usePack(adsStrings);
  return (
    <>
      <Typography role="heading" variant="eyebrow" color="redText">
        {strings.adsCampaigns}
      </Typography>
      {campaigns.length === 0 && <Typography>{strings.adsNoCampaigns}</Typography>}
      {campaigns.map((campaign) => (
        <CampaignCard key={campaign.id} campaign={campaign} />
      ))}
    </>
  );
}

function CampaignCard({ campaign }: { campaign: AdCampaign }) {
  const strings = usePack(adsStrings);
  // Read the fields from this result and not from the prop: the prop keeps the old status until
  // the next load.
  const { id, name, status, objective, budgetType, budgetUsdc, spentUsdc } = useChanged(
    campaignChanges,
    campaign,
  );
  // A budget that is not daily counts for the whole campaign.
  const span = budgetType === 'daily' ? strings.adsPerDay : strings.adsTotal;
  // An objective without a text in the pack shows as its raw value instead of leaving a gap. A
  // daily budget of 5 reads as the amount, USDC and the words for a day, followed by what was
  // spent.
  const details = [
    lookUp(strings, `adsObjective_${objective}`) ?? objective,
    `${usdc(budgetUsdc)} USDC ${span}`,
    `${strings.adsSpent} ${usdc(spentUsdc)}`,
  ];
  return (
    <Card onPress={() => navigate(screens.adsCampaign, { campaignId: id })} style={styles.card}>
      <View style={styles.row}>
        <Typography variant="heading" numberOfLines={1} style={styles.name}>
          {name}
        </Typography>
        <StatusPill status={status} />
      </View>
      <Typography variant="caption">{dotted(...details)}</Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
});
