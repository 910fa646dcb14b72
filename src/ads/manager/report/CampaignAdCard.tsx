/*
 * Shows one ad of a campaign with its picture, headline and review status, and lets the member
 * pause or resume it. The status decides what else appears: a caption during review, the reason
 * after a rejection, the switch for an ad that is approved or paused. The card keeps no status of
 * its own; after a switch it asks the parent to reload and shows what comes back.
 */
import { stillOf } from '@/ads/card/adRules';
import type { CampaignAd } from '@/ads/manager/AdCampaign';
import { AdsManager } from '@/ads/manager/AdsManager';
import { adsStrings } from '@/ads/manager/adsStrings';
import { alertAdsError } from '@/ads/manager/alertAdsError';
import { StatusPill } from '@/ads/manager/StatusPill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  campaignId: string;
  ad: CampaignAd;
  onChange: () => Promise<void>;
}

export function CampaignAdCard({ campaignId, ad, onChange }: Props) {
  const strings = usePack(adsStrings);
  const { status, reviewNote } = ad;
  const isPaused = status === 'paused';
  const toggleAd = useSubmit(async () => {
    // Resume is what the server is asked to do, not a status the card knows. Which status follows
    // is learned from the reload.
    const next = isPaused ? 'resume' : 'paused';
    // The reload also runs when the request failed, since the switch may have worked without an
    // answer. The error still goes on to alertAdsError, and the button is busy until the reload
    // has ended.
    await AdsManager.updateAd(campaignId, ad.id, { status: next }).finally(onChange);
  }, alertAdsError);

  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <UIImage standIn="picture" source={{ uri: stillOf({ ...ad, format: '' }) }} style={styles.picture} />
        <View style={styles.texts}>
          <Typography variant="strong" numberOfLines={1}>
            {ad.headline || strings.adsUntitled}
          </Typography>
          <StatusPill status={status} />
        </View>
      </View>
      {status === 'pending_review' && <Typography variant="caption">{strings.adsInReview}</Typography>}
      {status === 'rejected' && reviewNote !== '' && (
        <Typography color="redText">{`${strings.adsRejectedReason}: ${reviewNote}`}</Typography>
      )}
      {(status === 'approved' || isPaused) && (
        <BrandButton
          small
          variant="ghost"
          title={isPaused ? strings.adsResume : strings.adsPause}
          loading={toggleAd.busy}
          onPress={toggleAd.submit}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 56, height: 56, borderRadius: 12 },
  texts: { flex: 1, gap: 4 },
});
